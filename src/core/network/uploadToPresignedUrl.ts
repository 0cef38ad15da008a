import { AppLogger } from '#/core/logging/appLogger';
import { readFile } from '#/platform/files';
import { mediaTypeOf } from '#/platform/mediaTypes';
import { uploadClient } from './clients';

interface StoredFile {
  readonly success: boolean;
  /** Where the file can be found from now on. */
  readonly videoUrl: string;
}

interface UploadOptions {
  /** Gets the percentage that has arrived. */
  readonly onProgress: (percentage: number) => void;
  readonly signal?: AbortSignal;
}

/** Sends a file to an address that the backend has signed for it. A failure is told, not thrown. */
export async function uploadToPresignedUrl(
  path: string,
  address: string,
  { onProgress, signal }: UploadOptions,
): Promise<StoredFile> {
  try {
    const place = new URL(address);
    const { status, headers } = await uploadClient().send({
      method: 'PUT',
      address: place,
      headers: { 'content-type': mediaTypeOf(path) ?? '*/*' },
      body: await readFile(path),
      mayRepeat: true,
      onSendProgress: (sent, total) => onProgress((sent / total) * 100),
      signal,
    });
    const version = headers.get('x-amz-version-id');
    if (status !== 200 || !version) throw new Error(`Stored as ${version} with ${status}`);
    return { success: true, videoUrl: `${place.origin}${place.pathname}?versionId=${version}` };
  } catch (error) {
    AppLogger.error('Upload Attachment Error', { name: 'uploadToPresignedUrl', error });
    return { success: false, videoUrl: '' };
  }
}
