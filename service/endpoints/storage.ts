import { files } from '../company/files';
import { ErrorReply } from '../http/error-reply';
import { noScriptHeaders } from '../http/upload-headers';
import type { Handler, RequestContext } from '../request-context';

/** Returns the path if the URL is signed for this file and method. Signed URLs need no session. */
function requireSignedPath({ request, url, parts, company }: RequestContext): string {
  const [path = ''] = parts;
  const method = request.method === 'HEAD' ? 'GET' : request.method;
  const signature = url.searchParams.get('signature') ?? '';
  if (files(company).isSigned(method, path, signature)) return path;
  throw new ErrorReply(403, 'STORAGE-403', 'This address is not signed for that.');
}

export const storeFile: Handler = async (context) => {
  const path = requireSignedPath(context);
  const content = new Uint8Array(await context.request.arrayBuffer());
  const type = context.request.headers.get('content-type') ?? 'application/octet-stream';
  files(context.company).put(path, { content, type });
  return new Response(null, { headers: { 'x-amz-version-id': '1' } });
};

export const readFile: Handler = (context) => {
  const file = files(context.company).find(requireSignedPath(context));
  if (!file) throw new ErrorReply(404, 'STORAGE-404', 'There is no such file.');
  return new Response(file.content, { headers: { 'content-type': file.type, ...noScriptHeaders } });
};
