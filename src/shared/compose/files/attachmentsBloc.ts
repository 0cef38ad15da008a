import { gallery } from '#/core/device';
import { choice, list, nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { EventMediaType, ImageType } from '#/models/enumerations';
import { Attachment } from '#/models/feed/records';
import { LocalFilesEntity } from '#/models/media/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { acceptPhoto, chooseFile, choosePhotos, takePhoto } from './chooseFiles';
import { takeLatePhoto } from './latePhoto';
import { addAndStore, type FileList, isStored, remove, store } from './uploads';

/** What goes with a text: one GIF, or any number of photos and documents. */
export class AttachmentsState extends record('AttachmentsState', {
  /** Picked on this device. */
  mediaList: list(LocalFilesEntity),
  /** Of a text that is edited: what it has had before. */
  attachmentList: list(Attachment),
  /** Stored on a page of their own. */
  videoAttachments: list(Attachment),
  /** The camera is open for it. */
  isTakingPhoto: truth(),
}) {
  get isEmpty(): boolean {
    const { mediaList, attachmentList, videoAttachments } = this;
    return mediaList.length + attachmentList.length + videoAttachments.length === 0;
  }

  /** Whether the text can be sent without losing a file. */
  get isReady(): boolean {
    return this.mediaList.every(isStored);
  }
}

/** A GIF is there alone and has no name; one with a name, among other files, was uploaded as a photo. */
const isNoGif = ({ type, name }: Attachment, _: number, all: readonly Attachment[]) =>
  type !== 'image/gif' || (name !== '' && all.length > 1);

export class MediaSelect extends record('MediaSelect', { type: choice(EventMediaType) }) {}
/** Picked elsewhere, and perhaps stored already. */
export class MediaAdded extends record('MediaAdded', { mediaList: list(LocalFilesEntity) }) {}
export class GifSelect extends record('GifSelect', { path: text() }) {}
export class RetryMedia extends record('RetryMedia', { path: text() }) {}
export class DeleteMedia extends record('DeleteMedia', { path: text() }) {}
export class DeleteAttachment extends record('DeleteAttachment', {
  attachment: nested(Attachment),
}) {}
export class VideosAdded extends record('VideosAdded', { videoAttachments: list(Attachment) }) {}
/** The text has gone out and the next one starts empty, or something takes the place of all files. */
export class ClearMedia extends record('ClearMedia', {}) {}

export interface AttachmentOptions {
  /** With which the camera's photos are saved, up to 100. */
  readonly photoQuality?: number;
  /** With which it begins. */
  readonly files?: AttachmentsState;
}

/** Picks, stores and keeps the files of one post or comment while it is written. */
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
  readonly #files: FileList = {
    // Of a page that was left, the remaining uploads don't matter.
    read: () => (this.isClosed ? [] : this.state.mediaList),
    write: (mediaList) => this.emit({ mediaList }),
  };

  constructor({ photoQuality = 50, files = new AttachmentsState() }: AttachmentOptions = {}) {
    super(interrupted(files));

    const pick = {
      camera: async () => {
        if (this.state.isTakingPhoto) return [];
        this.emit({ isTakingPhoto: true });
        const photos = await takePhoto(photoQuality);
        this.emit({ isTakingPhoto: false });
        return photos;
      },
      document: chooseFile,
      // Videos are stored on a page of their own.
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
    const add = async (files: readonly LocalFilesEntity[]) => {
      if (files.length === 0) return;
      this.emit({
        mediaList: this.state.mediaList.filter((file) => file.type !== ImageType.gif),
        attachmentList: this.state.attachmentList.filter(isNoGif),
      });
      await addAndStore(this.#files, files);
    };
    this.on(MediaSelect, async ({ type }) => add(type ? await pick[type.name]() : []));
    this.on(MediaAdded, ({ mediaList }) => add(mediaList));
    // The phone has ended the app while its camera was open.
    const addLatePhoto = async () => add(await acceptPhoto(await takeLatePhoto()));
    if (files.isTakingPhoto) void this.runGuarded(addLatePhoto);
    this.on(RetryMedia, ({ path }) => store(this.#files, path));
    this.on(GifSelect, ({ path }) => {
      const gif = new LocalFilesEntity({ type: ImageType.gif, path });
      this.emit(new AttachmentsState({ mediaList: [gif] }));
    });
    this.on(DeleteMedia, ({ path }) => remove(this.#files, path));
    this.on(DeleteAttachment, ({ attachment }) => {
      const { attachmentList, videoAttachments } = this.state;
      const isOther = (one: Attachment) => one !== attachment;
      this.emit({
        attachmentList: attachmentList.filter(isOther),
        videoAttachments: videoAttachments.filter(isOther),
      });
    });
    this.on(VideosAdded, ({ videoAttachments: added }) =>
      this.emit({ videoAttachments: [...this.state.videoAttachments, ...added] }),
    );
    this.on(ClearMedia, () => this.emit(new AttachmentsState()));
  }
}

/** Uploads that were cut off are no longer awaited: they can be started again by hand. */
const interrupted = (files: AttachmentsState) =>
  files.copyWith({
    isTakingPhoto: false,
    mediaList: files.mediaList.map((file) => file.copyWith({ isUploading: false })),
  });
