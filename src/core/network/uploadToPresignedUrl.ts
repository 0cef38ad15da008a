import { AppLogger } from '#/core/logging/appLogger';
import { readFile } from '#/platform/files';
import { mediaTypeOf } from '#/platform/mediaTypes';
import { uploadClient } from './clients';

interface UploadOptions {
  /** Gets the percentage that has arrived. */
  readonly onProgress: (percentage: number) => void;
  readonly signal?: AbortSignal;
}

/**
 * Sends a file to an address that the backend has signed for it. Answers where it can be found from now
 * on, or nothing where it could not be stored.
 */
export async function uploadToPresignedUrl(
  path: string,
  address: string,
  { onProgress, signal }: UploadOptions,
): Promise<string | undefined> {
  try {
    const uploadUrl = new URL(address);
    const { status, headers } = await uploadClient().send({
      method: 'PUT',
      url: uploadUrl,
      headers: { 'content-type': mediaTypeOf(path) ?? '*/*' },
      body: await readFile(path),
      isIdempotent: true,
      onSendProgress: (sent, total) => onProgress((sent / total) * 100),
      signal,
    });
    const version = headers.get('x-amz-version-id');
    if (status !== 200 || !version) throw new Error(`Stored as ${version} with ${status}`);
    return `${uploadUrl.origin}${uploadUrl.pathname}?versionId=${version}`;
  } catch (error) {
    AppLogger.error('Upload Attachment Error', { name: 'uploadToPresignedUrl', error });
    return undefined;
  }
}
