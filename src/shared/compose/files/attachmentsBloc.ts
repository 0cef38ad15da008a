import { gallery } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { run } from '#/core/operations/run';
import { enumMember, list, nested, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { EventMediaType, ImageType } from '#/models/enumerations';
import { Attachment } from '#/models/feed/records';
import { uploadAttachment } from '#/models/media/operations';
import { LocalFilesEntity } from '#/models/media/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { AttachmentsState, isStored } from './attachmentsState';
import { acceptPhoto, chooseFile, choosePhotos, takePhoto } from './chooseFiles';
import { waitForRestoredPhoto } from './restoredPhoto';

/**
 * A GIF from the GIF search has no name and is the only file. A GIF with a name, among other files, was uploaded
 * as a photo.
 */
const isNotGif = ({ type, name }: Attachment, _: number, attachments: readonly Attachment[]) =>
  type !== 'image/gif' || (name !== '' && attachments.length > 1);

export class MediaSelect extends record('MediaSelect', { type: enumMember(EventMediaType) }) {}
/** Adds files that were selected elsewhere and may already be uploaded. */
export class MediaAdded extends record('MediaAdded', { mediaList: list(LocalFilesEntity) }) {}
export class GifSelect extends record('GifSelect', { path: string() }) {}
export class RetryMedia extends record('RetryMedia', { path: string() }) {}
export class DeleteMedia extends record('DeleteMedia', { path: string() }) {}
export class DeleteAttachment extends record('DeleteAttachment', {
  attachment: nested(Attachment),
}) {}
export class VideosAdded extends record('VideosAdded', { videoAttachments: list(Attachment) }) {}
/** Removes all files, because the message was sent or something else replaces them. */
export class ClearMedia extends record('ClearMedia', {}) {}

export interface AttachmentOptions {
  /** The quality of photos from the camera, up to 100. */
  readonly photoQuality?: number;
  /** The initial files. */
  readonly files?: AttachmentsState;
}

export class AttachmentsBloc extends BaseFeatureBloc<
  AttachmentsState,
  | MediaSelect
  | MediaAdded
  | RetryMedia
  | GifSelect
  | DeleteMedia
  | DeleteAttachment
  | VideosAdded
  | ClearMedia
> {
  constructor({ photoQuality = 50, files = new AttachmentsState() }: AttachmentOptions = {}) {
    super(markUploadsInterrupted(files));

    const pick = {
      camera: async () => {
        if (this.state.isTakingPhoto) return [];
        this.emit({ isTakingPhoto: true });
        const photos = await takePhoto(photoQuality);
        this.emit({ isTakingPhoto: false });
        return photos;
      },
      document: chooseFile,
      // Videos are uploaded on a separate page.
      video: () => [],
      gallery: async () => {
        let mediaList: readonly LocalFilesEntity[] = [];
        const choose = async () => {
          mediaList = await choosePhotos();
        };
        await this.runGuarded(choose, { showLoading: gallery().isSlow });
        if (mediaList.length === 0) return [];
        const page = AppRouteInfo.uploadMediaPage({ mediaList });
        return (await appNavigator().push(page)) ?? [];
      },
    };
    this.on(MediaSelect, async ({ type }) => this.#add(type ? await pick[type.name]() : []));
    this.on(MediaAdded, ({ mediaList }) => this.#add(mediaList));
    // The operating system killed the app while the camera was open.
    const addLatePhoto = async () => this.#add(await acceptPhoto(await waitForRestoredPhoto()));
    if (files.isTakingPhoto) void this.runGuarded(addLatePhoto);
    this.on(RetryMedia, ({ path }) => this.#store(path));
    this.on(GifSelect, ({ path }) => {
      const gif = new LocalFilesEntity({ type: ImageType.gif, path });
      this.emit(new AttachmentsState({ mediaList: [gif] }));
    });
    this.on(DeleteMedia, ({ path }) =>
      this.emit({ mediaList: this.state.mediaList.filter((file) => file.path !== path) }),
    );
    this.on(DeleteAttachment, ({ attachment }) => {
      const { attachmentList, videoAttachments } = this.state;
      const isOther = (other: Attachment) => other !== attachment;
      this.emit({
        attachmentList: attachmentList.filter(isOther),
        videoAttachments: videoAttachments.filter(isOther),
      });
    });
    this.on(VideosAdded, ({ videoAttachments: addedVideos }) =>
      this.emit({ videoAttachments: [...this.state.videoAttachments, ...addedVideos] }),
    );
    this.on(ClearMedia, () => this.emit(new AttachmentsState()));
  }

  /** Adds new files, and uploads them one at a time. If there is a GIF, they replace it. */
  async #add(files: readonly LocalFilesEntity[]): Promise<void> {
    if (files.length === 0) return;
    const { mediaList, attachmentList } = this.state;
    const knownPaths = new Set(mediaList.map(({ path }) => path));
    const newFiles = files.filter(({ path }) => !knownPaths.has(path));
    this.emit({
      mediaList: [...mediaList.filter(({ type }) => type !== ImageType.gif), ...newFiles],
      attachmentList: attachmentList.filter(isNotGif),
    });
    for (const file of newFiles) if (!isStored(file)) await this.#store(file.path);
  }

  /** Uploads a file, unless it was removed or the page was closed. */
  async #store(path: string): Promise<void> {
    const updateFile = (
      changes: Partial<Pick<LocalFilesEntity, 'isUploading' | 'uploadAuthId'>>,
    ) => {
      const applyChanges = (file: LocalFilesEntity) =>
        file.path === path ? file.copyWith(changes) : file;
      this.emit({ mediaList: this.state.mediaList.map(applyChanges) });
    };
    if (this.isClosed || !this.state.mediaList.some((file) => file.path === path)) return;
    updateFile({ isUploading: true });
    updateFile({ isUploading: false, uploadAuthId: await uploadFile(path) });
  }
}

/** Interrupted uploads count as failed, so that the user can retry them. */
const markUploadsInterrupted = (files: AttachmentsState) =>
  files.copyWith({
    isTakingPhoto: false,
    mediaList: files.mediaList.map((file) => file.copyWith({ isUploading: false })),
  });

/** Returns the id of the uploaded file, or an empty string if the upload fails. */
async function uploadFile(path: string): Promise<string> {
  try {
    return await run(uploadAttachment, undefined, { file: path });
  } catch (error) {
    AppLogger.error('Upload Attachment Error', { name: 'AttachmentsBloc', error });
    return '';
  }
}
