import { downloads, gallery } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { fetchFile } from '#/core/network/fetchFile';
import { HttpError } from '#/core/network/httpError';
import { session } from '#/core/session/session';
import { downloadFileName, safeFileName } from '#/core/urls/url';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';

/** The URLs of stored files by name. Several attachments can have the same name. */
const storedFileUrls = new Map<string, string>();

/** Downloads a file and opens it in another app. It is stored, so that it also opens when offline. */
export function openRemoteFile(url: string, fileName: string): Promise<void> {
  return withWaitMessage(async () => {
    const name = safeFileName(fileName) ?? downloadFileName(url);
    if (!name) throw new Error('The file has no name');
    if (storedFileUrls.get(name) === url && (await downloads().openStored(name))) return;
    await downloads().storeAndOpen(await fetchWithSession(url), name);
    storedFileUrls.set(name, url);
  });
}

export function savePicture(url: string): Promise<void> {
  return withWaitMessage(async () => {
    if (!(await gallery().requestPermission())) return;
    await gallery().savePhoto(await fetchWithSession(url), downloadFileName(url) ?? 'picture');
    return text('downloaded');
  });
}

function fetchWithSession(url: string): Promise<Blob> {
  const parsedUrl = new URL(url);
  return fetchFile(parsedUrl, session().headersFor(parsedUrl));
}

/** @param task can return a message, which replaces "Please wait" */
async function withWaitMessage(task: () => Promise<string | undefined>): Promise<void> {
  const hideProgress = appNavigator().showToast(text('please_wait'));
  const result = await task().catch((error) => {
    AppLogger.error('Error in download:: ', { error });
    return text(isNotFound(error) ? 'no_data' : 'something_went_wrong');
  });
  if (!result) return;
  hideProgress();
  appNavigator().showToast(result);
}

const isNotFound = (error: unknown) => error instanceof HttpError && error.reply?.status === 404;
