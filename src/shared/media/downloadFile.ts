import { downloadName, safeFileName } from '#/core/addresses/address';
import { downloads, gallery } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { fetchFile } from '#/core/network/fetchFile';
import { HttpError } from '#/core/network/httpError';
import { session } from '#/core/session/session';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';

/** Which address each kept file came from: two attachments may well have the same name. */
const keptFrom = new Map<string, string>();

/** Opens a file in the device's own viewer. The second time it needs no network. */
export function openFile(address: string, fileName: string): Promise<void> {
  return whileToldToWait(async () => {
    const name = safeFileName(fileName) ?? downloadName(address);
    if (!name) throw new Error('The file has no name');
    if (keptFrom.get(name) === address && (await downloads().openKept(name))) return;
    await downloads().keep(await fetched(address), name);
    keptFrom.set(name, address);
  });
}

/** Removes them with their names, when their user signs out. */
export async function forgetFiles(): Promise<void> {
  keptFrom.clear();
  await downloads().clear();
}

/** Puts a picture among the user's own photos. */
export function savePicture(address: string): Promise<void> {
  return whileToldToWait(async () => {
    if (!(await gallery().requestPermission())) return;
    await gallery().savePhoto(await fetched(address), downloadName(address) ?? 'picture');
    return text('downloaded');
  });
}

function fetched(address: string): Promise<Blob> {
  const url = new URL(address);
  return fetchFile(url, session().headersFor(url));
}

/** @param work can return a message, which then replaces the request to wait */
async function whileToldToWait(work: () => Promise<string | undefined>): Promise<void> {
  const hideProgress = appNavigator().showToast(text('please_wait'));
  const result = await work().catch((error) => {
    AppLogger.error('Error in download:: ', { error });
    return text(isGone(error) ? 'no_data' : 'something_went_wrong');
  });
  if (!result) return;
  hideProgress();
  appNavigator().showToast(result);
}

const isGone = (error: unknown) => error instanceof HttpError && error.reply?.status === 404;
