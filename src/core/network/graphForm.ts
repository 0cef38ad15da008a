import { draftFiles } from '#/core/device';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { AppLogger } from '#/core/logging/appLogger';
import { print } from '#/core/records/printing';
import { getFileName, readFile } from '#/platform/files';
import { mediaTypeOf } from '#/platform/mediaTypes';

/** A file that is sent with a request, and the backend's folder for it. */
interface Upload {
  /** `undefined` if the user keeps the file that the backend already has. */
  readonly path?: string;
  readonly folder: string;
}

/**
 * Creates a form with a request and its file. `FormData` isn't suitable, because it gives text
 * parts either no content type or a file name.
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

/**
 * Throws if the file can't be read, for example because it was deleted after the user had selected
 * it.
 */
async function readUpload(path: string): Promise<Blob> {
  try {
    return await readFile(await draftFiles().getReadablePath(path));
  } catch (rootException) {
    throw new RemoteException(RemoteExceptionKind.unknown, { rootException });
  }
}

/** Escapes a file name in the same way as browsers do in forms. */
function escapeFileName(name: string): string {
  return name.replace(/["\r\n]/g, encodeURIComponent);
}
