/*
 * Holds the photos of an upload page and turns its events into calls of shared upload helpers.
 * These helpers reach the state through a small read and write interface instead of the bloc
 * itself. The page ends through `close`, either with the finished list or without a result when no
 * photo is left.
 */
import { list, nested } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { LocalFilesEntity } from '#/models/media/records';
import type { Close } from '#/navigation/pages/pageTable';
import { choosePhotos } from './chooseFiles';
import { addAndStore, type FileList, isStored, remove, store } from './uploads';

class UploadMediaState extends record('UploadMediaState', {
  uploadedMediaList: list(LocalFilesEntity),
}) {
  /** Whether every photo can go with the text. */
  get isReady(): boolean {
    // `every` is true for an empty list, so the length check is what keeps an empty page from
    // being ready.
    return this.uploadedMediaList.length > 0 && this.uploadedMediaList.every(isStored);
  }
}

export class UploadMediaInitiated extends record('UploadMediaInitiated', {
  mediaList: list(LocalFilesEntity),
}) {}
export class UploadMediaAddImage extends record('UploadMediaAddImage', {}) {}
/**
 * The handler uses just the path, so an outdated copy of the photo still identifies the right
 * entry. The same holds for deletion.
 */
export class UploadMediaRetryImage extends record('UploadMediaRetryImage', {
  localFile: nested(LocalFilesEntity),
}) {}
export class UploadMediaDeleteImage extends record('UploadMediaDeleteImage', {
  localFile: nested(LocalFilesEntity),
}) {}
export class UploadMediaNext extends record('UploadMediaNext', {}) {}

/** Uploads photos while the user looks through them, and gives them to the page below. */
export class MediaUploadBloc extends BaseFeatureBloc<
  UploadMediaState,
  | UploadMediaInitiated
  | UploadMediaAddImage
  | UploadMediaRetryImage
  | UploadMediaDeleteImage
  | UploadMediaNext
> {
  constructor(close: Close<readonly LocalFilesEntity[]>) {
    super(new UploadMediaState());
    const files: FileList = {
      // After leaving the page the remaining uploads don't matter.
      read: () => (this.isClosed ? [] : this.state.uploadedMediaList),
      // Replaces the whole list, so a writer must start from a fresh `read` to keep changes made
      // in the meantime.
      write: (uploadedMediaList) => this.emit({ uploadedMediaList }),
    };

    this.on(UploadMediaInitiated, ({ mediaList }) => addAndStore(files, mediaList));
    // A cancelled or refused selection gives an empty list.
    this.on(UploadMediaAddImage, async () => addAndStore(files, await choosePhotos()));
    this.on(UploadMediaRetryImage, ({ localFile }) => store(files, localFile.path));
    // The list must be read after the removal, or the last photo would still be counted.
    this.on(UploadMediaDeleteImage, ({ localFile }) => {
      remove(files, localFile.path);
      if (files.read().length === 0) close();
    });
    // Checks the state when the event is handled; until every photo is stored, the event has no
    // effect.
    this.on(UploadMediaNext, () => {
      if (this.state.isReady) close(this.state.uploadedMediaList);
    });
  }
}
