import { boolean, list } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { ImageType } from '#/models/enumerations';
import { Attachment } from '#/models/feed/records';
import { LocalFilesEntity } from '#/models/media/records';

/** What goes with a text: one GIF, or any number of photos and documents. */
export class AttachmentsState extends record('AttachmentsState', {
  /** Picked on this device. */
  mediaList: list(LocalFilesEntity),
  /** Of a text that is edited: what it has had before. */
  attachmentList: list(Attachment),
  /** Stored on a page of their own. */
  videoAttachments: list(Attachment),
  /** The camera is open for it. */
  isTakingPhoto: boolean(),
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

/** A file that could not be stored waits for another try, or to be taken out. */
export function hasFailed({ type, isUploading, uploadAuthId }: LocalFilesEntity): boolean {
  return type !== ImageType.gif && !isUploading && uploadAuthId === '';
}

export const isStored = (file: LocalFilesEntity) => !file.isUploading && !hasFailed(file);
