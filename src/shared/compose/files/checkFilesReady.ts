import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import type { AttachmentsState } from './attachmentsState';

/** Returns whether all files are uploaded. If not, it shows the reason. */
export function checkFilesReady({ isReady, mediaList }: AttachmentsState): boolean {
  if (isReady) return true;
  const isUploading = mediaList.some((file) => file.isUploading);
  appNavigator().showToast(text(isUploading ? 'please_wait' : 'failed_please_retry'));
  return false;
}
