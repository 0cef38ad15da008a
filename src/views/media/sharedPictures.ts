import { PICTURE_HOSTS } from '#/core/config/buildConfiguration';
import { singleton } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { transport } from '#/core/network/clients';
import { fetchFile } from '#/core/network/fetchFile';
import { webTransport } from '#/core/network/webTransport';
import { session } from '#/core/session/session';
import { parseUrl } from '#/core/urls/url';
import { appServerUrl } from '#/platform/appServerUrl';
import { PictureCache } from './pictureCache';
import { sanitizePhoto } from './sanitizePhoto';
import { sanitizeSvgFile } from './sanitizeSvgFile';

/**
 * Whether the URL needs the session token. Browsers don't send it, so the app must load such a file
 * itself.
 */
export function requiresSession(url: string): boolean {
  const parsedUrl = parseUrl(url);
  return parsedUrl !== undefined && Object.keys(session().headersForPicture(parsedUrl)).length > 0;
}

/**
 * Whether an `<img>` may load a picture directly. This is safe for local files and for hosts that
 * only have photos. All other pictures are sanitized first, and some need the session token.
 */
export function isDirectlyLoadable(url: string): boolean {
  const { protocol, host, pathname } = parseUrl(url) ?? {};
  if (protocol === 'data:') return /^image\/(png|jpeg|gif|webp)[;,]/.test(pathname ?? '');
  const isOnDevice = protocol === 'blob:' || (!appServerUrl() && host === 'localhost');
  return (
    isOnDevice || PICTURE_HOSTS.some((domain) => host === domain || host?.endsWith(`.${domain}`))
  );
}

export const sharedPictures = singleton(() => new PictureCache(loadPicture));

async function loadPicture(url: string, signal: AbortSignal): Promise<Blob> {
  try {
    const parsedUrl = new URL(url);
    // Native requests can't stop a download that is too large. Use them only for the backend.
    const httpTransport = session().isBackendUrl(parsedUrl) ? transport() : webTransport;
    const file = await fetchFile(
      parsedUrl,
      session().headersForPicture(parsedUrl),
      signal,
      httpTransport,
    );
    return await (/^image\/(?!svg)/.test(file.type) ? sanitizePhoto(file) : sanitizeSvgFile(file));
  } catch (error) {
    if (!signal.aborted) AppLogger.error(`Common Image Failed:: ${url}`, { error });
    throw error;
  }
}
