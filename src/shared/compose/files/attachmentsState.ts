import { boolean, list } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { ImageType } from '#/models/enumerations';
import { Attachment } from '#/models/feed/records';
import { LocalFilesEntity } from '#/models/media/records';

/** The files of a post or comment: either one GIF, or any number of other files. */
export class AttachmentsState extends record('AttachmentsState', {
  /** Files from this device. */
  mediaList: list(LocalFilesEntity),
  /** The files that an edited post or comment already has. */
  attachmentList: list(Attachment),
  /** Videos, which are uploaded on a separate page. */
  videoAttachments: list(Attachment),
  isTakingPhoto: boolean(),
}) {
  get isEmpty(): boolean {
    const { mediaList, attachmentList, videoAttachments } = this;
    return mediaList.length + attachmentList.length + videoAttachments.length === 0;
  }

  /** Whether all files are uploaded. */
  get isReady(): boolean {
    return this.mediaList.every(isStored);
  }
}

/** Returns whether the upload has failed. The user can retry it or remove the file. */
export function hasFailed({ type, isUploading, uploadAuthId }: LocalFilesEntity): boolean {
  return type !== ImageType.gif && !isUploading && uploadAuthId === '';
}

export const isStored = (file: LocalFilesEntity) => !file.isUploading && !hasFailed(file);
