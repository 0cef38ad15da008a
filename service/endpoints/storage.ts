import type { Call, Handler } from '../call';
import { files } from '../company/files';
import { Refusal } from '../http/refusal';
import { neverRun } from '../http/uploaded';

/** Returns the path if the URL is signed for this file and method. Signed URLs need no session. */
function signedPath({ request, url, parts, company }: Call): string {
  const [path = ''] = parts;
  const method = request.method === 'HEAD' ? 'GET' : request.method;
  const signature = url.searchParams.get('signature') ?? '';
  if (files(company).isSigned(method, path, signature)) return path;
  throw new Refusal(403, 'STORAGE-403', 'This address is not signed for that.');
}

export const storeFile: Handler = async (call) => {
  const path = signedPath(call);
  const content = new Uint8Array(await call.request.arrayBuffer());
  const type = call.request.headers.get('content-type') ?? 'application/octet-stream';
  files(call.company).put(path, { content, type });
  return new Response(null, { headers: { 'x-amz-version-id': '1' } });
};

export const readFile: Handler = (call) => {
  const file = files(call.company).find(signedPath(call));
  if (!file) throw new Refusal(404, 'STORAGE-404', 'There is no such file.');
  return new Response(file.content, { headers: { 'content-type': file.type, ...neverRun } });
};
