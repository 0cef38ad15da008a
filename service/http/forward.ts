import { isWebsitePage } from '#/core/session/ownAddresses';
import { neverRun, ofSession } from './uploaded';

/** Headers that belong to a single connection, or describe the compression that `fetch` has removed. */
const ofTheConnection = ['connection', 'content-encoding', 'content-length', 'host', 'keep-alive'];
const ofThisServer = ['accept-encoding', 'transfer-encoding', 'upgrade', 'x-forwarded-proto'];

/**
 * Forwards a request to a real backend.
 * @param backend The base URL of the backend, which ends with "/chef/".
 */
export async function forward(request: Request, backend: string): Promise<Response> {
  const url = new URL(request.url);
  const here = `${url.origin}/chef/`;
  // The path may contain another URL. Set it as a path, so that the request always goes to the backend.
  const target = new URL(backend);
  const isBelow = url.pathname.startsWith('/chef/');
  target.pathname = isBelow ? target.pathname + url.pathname.slice('/chef/'.length) : url.pathname;
  target.search = url.search;
  const headers = withoutHopHeaders(request.headers);
  // The backend expects its own origin, not that of this server.
  if (headers.has('origin')) headers.set('origin', target.origin);
  const response = await fetch(target, {
    method: request.method,
    headers,
    body: await bodyWith(request, here, backend),
    redirect: 'manual',
  });
  const { status } = response;
  const body = await bodyWith(response, backend, here);
  return new Response(body, { status, headers: guarded(response.headers, url) });
}

/** Prevents scripts in uploaded files from running. Only the pages of the website need scripts. */
function guarded(received: Headers, address: URL): Headers {
  const headers = withoutHopHeaders(received);
  headers.append('vary', ofSession);
  if (isWebsitePage(address)) return headers;
  for (const [name, value] of Object.entries(neverRun)) headers.set(name, value);
  return headers;
}

/** Replaces the base URL in JSON, so that the app loads media through this server. */
async function bodyWith(message: Request | Response, from: string, to: string) {
  if (!message.body) return undefined;
  const isJson = message.headers.get('content-type')?.includes('json');
  return isJson ? (await message.text()).replaceAll(from, to) : message.arrayBuffer();
}

function withoutHopHeaders(headers: Headers): Headers {
  const kept = new Headers(headers);
  for (const name of [...ofTheConnection, ...ofThisServer]) kept.delete(name);
  return kept;
}
