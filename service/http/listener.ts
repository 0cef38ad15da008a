import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';

export type RequestHandler = (request: Request) => Promise<Response>;

/** Thrown by a request handler to close the connection without a response. */
export class ConnectionLost extends Error {}

/** Runs a function from `Request` to `Response` on Node's HTTP server. */
export function createListener(handler: RequestHandler): RequestListener {
  return async (incoming, outgoing) => {
    // When a reused connection breaks, browsers repeat the request on their own. Tests need to see
    // only the requests of the app, so close each connection.
    outgoing.shouldKeepAlive = false;
    try {
      await sendResponse(await handler(toRequest(incoming)), outgoing);
    } catch (error) {
      if (!(error instanceof ConnectionLost)) console.error(error);
      outgoing.destroy();
    }
  };
}

function toRequest(incoming: IncomingMessage): Request {
  const headers = new Headers();
  for (const [name, values] of Object.entries(incoming.headersDistinct)) {
    for (const value of values ?? []) headers.append(name, value);
  }
  const scheme = headers.get('x-forwarded-proto') ?? 'http';
  const hasBody = incoming.method !== 'GET' && incoming.method !== 'HEAD';
  return new Request(`${scheme}://${headers.get('host') ?? 'localhost'}${incoming.url}`, {
    method: incoming.method,
    headers,
    ...(hasBody && { body: Readable.toWeb(incoming) as ReadableStream, duplex: 'half' }),
  });
}

async function sendResponse(response: Response, outgoing: ServerResponse): Promise<void> {
  const cookies = response.headers.getSetCookie();
  const body = Buffer.from(await response.arrayBuffer());
  outgoing.statusCode = response.status;
  outgoing.setHeaders(response.headers);
  if (cookies.length > 0) outgoing.setHeader('set-cookie', cookies);
  outgoing.setHeader('content-length', body.length);
  outgoing.end(body);
}
