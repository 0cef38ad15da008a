import { ignoreRepeatedTaps } from '#/core/ignoreRepeatedTaps';
import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import type { Attachment } from '#/models/feed/records';
import { requiresSession } from '#/views/media/sharedPictures';
import { openRemoteFile } from './downloadFile';

/** Opens an attachment. The browser doesn't have the session, so files that need it are downloaded first. */
export async function openDocument({ src, name }: Attachment): Promise<void> {
  if (!requiresSession(src)) return void (await openBrowserUrl(src));
  await ignoreRepeatedTaps(src, () => openRemoteFile(src, name));
}
