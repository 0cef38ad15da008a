import { isWebsitePage } from '#/core/session/backendUrls';
import { noScriptHeaders, SESSION_HEADER } from './upload-headers';

/** Headers that belong to a single connection, or describe the compression that `fetch` has removed. */
const connectionHeaders = [
  'connection',
  'content-encoding',
  'content-length',
  'host',
  'keep-alive',
];
const serverHeaders = ['accept-encoding', 'transfer-encoding', 'upgrade', 'x-forwarded-proto'];

/**
 * Forwards a request to a real backend.
 * @param backend The base URL of the backend, which ends with "/chef/".
 */
export async function forwardRequest(request: Request, backend: string): Promise<Response> {
  const url = new URL(request.url);
  const localUrl = `${url.origin}/chef/`;
  // The path may contain another URL. Set it as a path, so that the request always goes to the backend.
  const target = new URL(backend);
  const isBelow = url.pathname.startsWith('/chef/');
  target.pathname = isBelow ? target.pathname + url.pathname.slice('/chef/'.length) : url.pathname;
  target.search = url.search;
  const headers = removeHopHeaders(request.headers);
  // The backend expects its own origin, not that of this server.
  if (headers.has('origin')) headers.set('origin', target.origin);
  const response = await fetch(target, {
    method: request.method,
    headers,
    body: await replaceBaseUrl(request, localUrl, backend),
    redirect: 'manual',
  });
  const { status } = response;
  const body = await replaceBaseUrl(response, backend, localUrl);
  return new Response(body, { status, headers: createResponseHeaders(response.headers, url) });
}

/** Prevents scripts in uploaded files from running. Only the pages of the website need scripts. */
function createResponseHeaders(receivedHeaders: Headers, url: URL): Headers {
  const headers = removeHopHeaders(receivedHeaders);
  headers.append('vary', SESSION_HEADER);
  if (isWebsitePage(url)) return headers;
  for (const [name, value] of Object.entries(noScriptHeaders)) headers.set(name, value);
  return headers;
}

/** Replaces the base URL in JSON, so that the app loads media through this server. */
async function replaceBaseUrl(message: Request | Response, localUrl: string, backendUrl: string) {
  if (!message.body) return undefined;
  const isJson = message.headers.get('content-type')?.includes('json');
  return isJson ? (await message.text()).replaceAll(localUrl, backendUrl) : message.arrayBuffer();
}

function removeHopHeaders(headers: Headers): Headers {
  const forwardedHeaders = new Headers(headers);
  for (const name of [...connectionHeaders, ...serverHeaders]) forwardedHeaders.delete(name);
  return forwardedHeaders;
}
