import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import type { AttachmentsState } from './attachmentsState';

/** Whether a text can go out with all its files. If not, says what it waits for. */
export function checkFilesReady({ isReady, mediaList }: AttachmentsState): boolean {
  if (isReady) return true;
  const isUploading = mediaList.some((file) => file.isUploading);
  appNavigator().showToast(text(isUploading ? 'please_wait' : 'failed_please_retry'));
  return false;
}
