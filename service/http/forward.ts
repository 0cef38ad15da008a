/** These belong to one connection, or say how a body was packed that `fetch` has unpacked. */
const ofTheConnection = ['connection', 'content-encoding', 'content-length', 'host', 'keep-alive'];
const ofThisServer = ['accept-encoding', 'transfer-encoding', 'upgrade', 'x-forwarded-proto'];

/**
 * Hands a call over to a real backend.
 * @param backend its base address, which ends in "/chef/"
 */
export async function forward(request: Request, backend: string): Promise<Response> {
  const url = new URL(request.url);
  const target = new URL(url.pathname.slice('/chef/'.length) + url.search, backend);
  const headers = withoutHopHeaders(request.headers);
  // The app names the server that it talks to, which stands in for the backend.
  if (headers.has('origin')) headers.set('origin', new URL(backend).origin);
  const hasBody = request.method !== 'GET' && request.method !== 'HEAD';
  const response = await fetch(target, {
    method: request.method,
    headers,
    body: hasBody ? await request.arrayBuffer() : undefined,
    redirect: 'manual',
  });
  const { status } = response;
  return new Response(response.body, { status, headers: withoutHopHeaders(response.headers) });
}

function withoutHopHeaders(headers: Headers): Headers {
  const kept = new Headers(headers);
  for (const name of [...ofTheConnection, ...ofThisServer]) kept.delete(name);
  return kept;
}
