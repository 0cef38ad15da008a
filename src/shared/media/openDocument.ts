import { ignoreRepeatedTaps } from '#/core/ignoreRepeatedTaps';
import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import type { Attachment } from '#/models/feed/records';
import { requiresSession } from '#/views/media/sharedPictures';
import { openRemoteFile } from './downloadFile';

/**
 * Opens a file in the app made for it. A browser has no session of ours, so the company's own files are
 * fetched for the device's viewer.
 */
export async function openDocument({ src, name }: Attachment): Promise<void> {
  if (!requiresSession(src)) return void (await openBrowserUrl(src));
  await ignoreRepeatedTaps(src, () => openRemoteFile(src, name));
}
