import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import { onceForQuickTaps } from '#/core/onceForQuickTaps';
import type { Attachment } from '#/models/feed/records';
import { needsSession } from '#/views/media/pictures';
import { openFile } from './downloadFile';

/**
 * Opens a file in the app made for it. A browser has no session of ours, so the company's own files are
 * fetched for the device's viewer.
 */
export async function openDocument({ src, name }: Attachment): Promise<void> {
  if (!needsSession(src)) return void (await openBrowserUrl(src));
  await onceForQuickTaps(src, () => openFile(src, name));
}
