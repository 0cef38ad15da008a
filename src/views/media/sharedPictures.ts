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
export function requiresSession(address: string): boolean {
  const url = parseUrl(address);
  return url !== undefined && Object.keys(session().headersForPicture(url)).length > 0;
}

/**
 * Whether an `<img>` may load a picture directly. This is safe for local files and for hosts that
 * only have photos. All other pictures are sanitized first, and some need the session token.
 */
export function isDirectlyLoadable(address: string): boolean {
  const { protocol, host, pathname } = parseUrl(address) ?? {};
  if (protocol === 'data:') return /^image\/(png|jpeg|gif|webp)[;,]/.test(pathname ?? '');
  const isOnDevice = protocol === 'blob:' || (!appServerUrl() && host === 'localhost');
  return (
    isOnDevice || PICTURE_HOSTS.some((domain) => host === domain || host?.endsWith(`.${domain}`))
  );
}

export const sharedPictures = singleton(() => new PictureCache(loadPicture));

async function loadPicture(address: string, signal: AbortSignal): Promise<Blob> {
  try {
    const url = new URL(address);
    // Native requests can't stop a download that is too large. Use them only for the backend.
    const httpTransport = session().isBackendUrl(url) ? transport() : webTransport;
    const file = await fetchFile(url, session().headersForPicture(url), signal, httpTransport);
    return await (/^image\/(?!svg)/.test(file.type) ? sanitizePhoto(file) : sanitizeSvgFile(file));
  } catch (error) {
    if (!signal.aborted) AppLogger.error(`Common Image Failed:: ${address}`, { error });
    throw error;
  }
}
