import { gallery } from '#/core/device';
import { uploadToPresignedUrl } from '#/core/network/uploadToPresignedUrl';
import { run } from '#/core/operations/run';
import { boolean, decimal, list, nested, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { Attachment } from '#/models/feed/records';
import { fetchVideoUploadUrl } from '#/models/media/operations';
import { LocalFilesEntity } from '#/models/media/records';
import { appNavigator } from '#/navigation/appNavigator';
import { mediaTypeOf } from '#/platform/mediaTypes';
import { chooseVideos } from '#/shared/compose/files/chooseFiles';

class VideoUploadState extends record('VideoUploadState', {
  videoList: list(LocalFilesEntity),
  /** Videos that have been uploaded. */
  videoAttachments: list(Attachment),
  isUploading: boolean(),
  /** The progress of the current upload, in percent. */
  progress: decimal(),
}) {
  get isEmpty(): boolean {
    return this.videoList.length + this.videoAttachments.length === 0;
  }
}

export class VideoSelect extends record('VideoSelect', {}) {}
export class DeleteLocalVideo extends record('DeleteLocalVideo', { path: string() }) {}
export class DeleteStoredVideo extends record('DeleteStoredVideo', { video: nested(Attachment) }) {}
export class DeleteVideos extends record('DeleteVideos', {}) {}
export class UploadVideos extends record('UploadVideos', {}) {}

export class VideoUploadBloc extends BaseFeatureBloc<
  VideoUploadState,
  VideoSelect | DeleteLocalVideo | DeleteStoredVideo | DeleteVideos | UploadVideos
> {
  #upload = new AbortController();

  constructor(onStored: (videoAttachments: readonly Attachment[]) => void) {
    super(new VideoUploadState());

    const addSelectedVideos = async () => {
      const selectedFiles = await chooseVideos();
      const { videoList } = this.state;
      const knownPaths = new Set(videoList.map(({ path }) => path));
      this.emit({
        videoList: [...videoList, ...selectedFiles.filter(({ path }) => !knownPaths.has(path))],
      });
    };
    this.on(VideoSelect, () =>
      this.runGuarded(addSelectedVideos, { showLoading: gallery().isSlow }),
    );
    this.on(DeleteLocalVideo, ({ path }) =>
      this.emit({ videoList: this.state.videoList.filter((video) => video.path !== path) }),
    );
    this.on(DeleteStoredVideo, ({ video }) => {
      const { videoAttachments } = this.state;
      this.emit({
        videoAttachments: videoAttachments.filter((attachment) => attachment !== video),
      });
    });
    this.on(DeleteVideos, () => {
      this.#upload.abort();
      this.emit(new VideoUploadState());
    });
    this.on(UploadVideos, async () => {
      if (this.state.isUploading) return;
      this.#upload = new AbortController();
      const { signal } = this.#upload;
      this.emit({ isUploading: true });
      for (const video of this.state.videoList) {
        const storedVideo = await this.#store(video, signal);
        if (signal.aborted) return;
        if (storedVideo)
          this.emit({ videoAttachments: [...this.state.videoAttachments, storedVideo] });
        else appNavigator().showErrorSnackBar('Upload error');
      }
      const { videoAttachments } = this.state;
      if (videoAttachments.length === 0) return this.emit({ isUploading: false, progress: 0 });
      this.emit(new VideoUploadState({ videoAttachments }));
      onStored(videoAttachments);
    });
  }

  /** Leaving the page cancels the uploads. */
  override close(): void {
    this.#upload.abort();
    super.close();
  }

  async #store({ path, name }: LocalFilesEntity, signal: AbortSignal) {
    this.emit({ progress: 0 });
    const type = mediaTypeOf(path) ?? 'video/mp4';
    const url = await run(fetchVideoUploadUrl, { contentType: type, fileName: name }).catch(
      () => '',
    );
    const src = await uploadToPresignedUrl(path, url, {
      onProgress: (progress) => !signal.aborted && this.emit({ progress }),
      signal,
    });
    return src ? new Attachment({ name, src, type }) : undefined;
  }
}
