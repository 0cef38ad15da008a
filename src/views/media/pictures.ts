import { parseAddress } from '#/core/addresses/address';
import { PICTURE_HOSTS } from '#/core/config/buildConfiguration';
import { single } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { transport } from '#/core/network/clients';
import { fetchFile } from '#/core/network/fetchFile';
import { webTransport } from '#/core/network/webTransport';
import { session } from '#/core/session/session';
import { ownServer } from '#/platform/ownServer';
import { PictureStore } from './pictureStore';
import { plainPhoto } from './plainPhoto';
import { plainVector } from './plainVector';

/** A browser sends no session, so a file that needs one is loaded beside it. */
export function needsSession(address: string): boolean {
  const url = parseAddress(address);
  return url !== undefined && Object.keys(session().headersForPicture(url)).length > 0;
}

/**
 * Whether an `<img>` may load a picture by itself. It sends no session, and draws whatever comes, so it
 * gets what lies on this device or on a host with nothing but photos. All others are looked at first.
 */
export function showsByItself(address: string): boolean {
  const { protocol, host, pathname } = parseAddress(address) ?? {};
  if (protocol === 'data:') return /^image\/(png|jpeg|gif|webp)[;,]/.test(pathname ?? '');
  const isOnDevice = protocol === 'blob:' || (!ownServer() && host === 'localhost');
  return isOnDevice || PICTURE_HOSTS.some((one) => host === one || host?.endsWith(`.${one}`));
}

export const pictures = single(() => new PictureStore(loadPicture));

async function loadPicture(address: string, signal: AbortSignal): Promise<Blob> {
  try {
    const url = new URL(address);
    // A phone's own way to the network reads a file of any size to its end.
    const way = session().isOwn(url) ? transport() : webTransport;
    const file = await fetchFile(url, session().headersForPicture(url), signal, way);
    return await (/^image\/(?!svg)/.test(file.type) ? plainPhoto(file) : plainVector(file));
  } catch (error) {
    if (!signal.aborted) AppLogger.error(`Common Image Failed:: ${address}`, { error });
    throw error;
  }
}
