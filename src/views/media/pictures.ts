import { parseAddress } from '#/core/addresses/address';
import { single } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { fetchFile } from '#/core/network/fetchFile';
import { session } from '#/core/session/session';
import { PictureStore } from './pictureStore';
import { asVector } from './vectorPicture';

/** An `<img>` sends no session, so a picture that needs one is loaded beside it. */
export function needsSession(address: string): boolean {
  const url = parseAddress(address);
  return url !== undefined && Object.keys(session().headersForPicture(url)).length > 0;
}

export const pictures = single(() => new PictureStore(loadPicture));

async function loadPicture(address: string, signal: AbortSignal): Promise<Blob> {
  try {
    const url = new URL(address);
    const file = await fetchFile(url, session().headersForPicture(url), signal);
    const picture = file.type.startsWith('image/') ? file : await asVector(file);
    if (!picture) throw new TypeError(`${file.type} is no picture`);
    return picture;
  } catch (error) {
    if (!signal.aborted) AppLogger.error(`Common Image Failed:: ${address}`, { error });
    throw error;
  }
}
