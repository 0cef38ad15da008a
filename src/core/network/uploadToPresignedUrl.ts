/*
 * Reads a local file, sends it with PUT to the signed URL and builds the lasting URL from the
 * reply. Any failure is logged and returned as `undefined`, so callers need no `catch`, but can't
 * tell a cancelled upload from a failed one.
 */
import { AppLogger } from '#/core/logging/appLogger';
import { readFile } from '#/platform/files';
import { mediaTypeOf } from '#/platform/mediaTypes';
import { uploadClient } from './clients';

interface UploadOptions {
  readonly onProgress: (percentage: number) => void;
  readonly signal?: AbortSignal;
}

/**
 * Uploads a file to a URL that the backend has signed. Returns the URL of the stored file, or
 * `undefined` if the upload failed.
 */
export async function uploadToPresignedUrl(
  path: string,
  presignedUrl: string,
  { onProgress, signal }: UploadOptions,
): Promise<string | undefined> {
  try {
    const uploadUrl = new URL(presignedUrl);
    const { status, headers } = await uploadClient().send({
      method: 'PUT',
      url: uploadUrl,
      headers: { 'content-type': mediaTypeOf(path) ?? '*/*' },
      body: await readFile(path),
      isIdempotent: true,
      // Converts bytes to a percentage: 50 of 200 bytes are reported as 25.
      onSendProgress: (sentBytes, total) => onProgress((sentBytes / total) * 100),
      signal,
    });
    const version = headers.get('x-amz-version-id');
    // Without a version ID the returned URL couldn't name the stored version, so a 200 alone isn't
    // enough.
    if (status !== 200 || !version) throw new Error(`Stored as ${version} with ${status}`);
    // Only origin and path are kept. The query of the signed URL, with its signature, is dropped.
    return `${uploadUrl.origin}${uploadUrl.pathname}?versionId=${version}`;
  } catch (error) {
    AppLogger.error('Upload Attachment Error', { name: 'uploadToPresignedUrl', error });
    return undefined;
  }
}
