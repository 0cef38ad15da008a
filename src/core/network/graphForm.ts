import { draftFiles } from '#/core/device';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { AppLogger } from '#/core/logging/appLogger';
import { print } from '#/core/records/printing';
import { getFileName, readFile } from '#/platform/files';
import { mediaTypeOf } from '#/platform/mediaTypes';

/** A file that goes with a call, and the backend's folder for it. */
interface Upload {
  /** Left out where the user keeps the file that the backend has. */
  readonly path?: string;
  readonly folder: string;
}

/**
 * The form in which a file travels together with the call that it belongs to. It is put together by
 * hand: a browser's own form gives a text part either no content type or a file name.
 */
export async function createGraphForm(request: unknown, { path, folder }: Upload): Promise<Blob> {
  AppLogger.info(() => `queryJson:: ${print(request)}`, 'graphForm');
  const boundary = `form-${crypto.getRandomValues(new Uint32Array(4)).join('-')}`;
  const part = (name: string, type: string, content: BlobPart, file = '') => [
    `--${boundary}\r\nContent-Disposition: form-data; name="${name}"${file}\r\n`,
    `Content-Type: ${type}\r\n\r\n`,
    content,
    '\r\n',
  ];
  const text = 'text/plain; charset=utf-8';
  const file = path
    ? part(
        'attachments',
        mediaTypeOf(path) ?? '*/*',
        await readUpload(path),
        `; filename="${escapeFileName(getFileName(path))}"`,
      )
    : [];
  const parts = [
    ...file,
    ...part('request_data', text, JSON.stringify(request)),
    ...part('folder', text, folder),
    `--${boundary}--\r\n`,
  ];
  return new Blob(parts, { type: `multipart/form-data; boundary=${boundary}` });
}

/** The file may have gone from the device since it was chosen. The user has to know. */
async function readUpload(path: string): Promise<Blob> {
  try {
    return await readFile(await draftFiles().getReadablePath(path));
  } catch (rootException) {
    throw new RemoteException(RemoteExceptionKind.unknown, { rootException });
  }
}

/** As browsers write a file's name into a form. */
function escapeFileName(name: string): string {
  return name.replace(/["\r\n]/g, encodeURIComponent);
}
