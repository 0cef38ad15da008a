import { isWebsitePage } from '#/core/session/ownAddresses';
import { neverRun, ofSession } from './uploaded';

/** These belong to one connection, or say how a body was packed that `fetch` has unpacked. */
const ofTheConnection = ['connection', 'content-encoding', 'content-length', 'host', 'keep-alive'];
const ofThisServer = ['accept-encoding', 'transfer-encoding', 'upgrade', 'x-forwarded-proto'];

/**
 * Hands a call over to a real backend.
 * @param backend its base address, which ends in "/chef/"
 */
export async function forward(request: Request, backend: string): Promise<Response> {
  const url = new URL(request.url);
  const here = `${url.origin}/chef/`;
  // The rest of the path may look like an address of its own; it stays a path of the backend.
  const target = new URL(backend);
  const isBelow = url.pathname.startsWith('/chef/');
  target.pathname = isBelow ? target.pathname + url.pathname.slice('/chef/'.length) : url.pathname;
  target.search = url.search;
  const headers = withoutHopHeaders(request.headers);
  // The app names the server that it talks to, which stands in for the backend.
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

/** The website's own pages open inside the app and need their scripts. */
function guarded(received: Headers, address: URL): Headers {
  const headers = withoutHopHeaders(received);
  headers.append('vary', ofSession);
  if (isWebsitePage(address)) return headers;
  for (const [name, value] of Object.entries(neverRun)) headers.set(name, value);
  return headers;
}

/** To the app this server is the company: the addresses of pictures and files have to say so too. */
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
