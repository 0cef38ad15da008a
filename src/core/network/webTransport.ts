import { HttpError, type HttpErrorKind } from './httpError';
import { movedCookies, movedHeaders } from './movedHeaders';
import type { HttpReply, HttpRequest, Transport } from './transport';

/** The slowest connection on which a file still gets through, in bytes a millisecond. */
const slowest = 32;

export const webTransport: Transport = {
  send: (request) => (request.onSendProgress ? sendWithProgress(request) : sendByFetch(request)),
};

async function sendByFetch(request: HttpRequest): Promise<HttpReply> {
  const { method, address, body, timeouts, signal, asFile } = request;
  const aborting = new AbortController();
  let reason: HttpErrorKind = 'connectionLost';
  const stop = (why: HttpErrorKind) => {
    reason = why;
    aborting.abort();
  };
  const cancel = () => stop('cancelled');
  if (signal?.aborted) cancel();
  signal?.addEventListener('abort', cancel);

  // A browser tells neither when it is connected nor how far the request has come.
  const sending = body instanceof Blob ? body.size / slowest : 0;
  let timer = setTimeout(stop, timeouts.receive + sending, 'receiveTimeout');
  const expectMore = () => {
    clearTimeout(timer);
    timer = setTimeout(stop, timeouts.receive, 'receiveTimeout');
  };
  try {
    const response = await fetch(address, {
      method,
      body,
      headers: headersOf(request),
      signal: aborting.signal,
      credentials: 'omit',
      referrerPolicy: 'no-referrer',
      ...redirection(request),
    });
    expectMore();
    const arriving = heard(response, expectMore);
    const content = await (asFile ? arriving.blob() : arriving.text());
    const cookies: string[] = JSON.parse(response.headers.get(movedCookies) ?? '[]');
    return { status: response.status, headers: response.headers, cookies, body: content };
  } catch (cause) {
    throw new HttpError(reason, request, { cause });
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', cancel);
  }
}

/** The same reply, which tells of each piece that arrives: a slow line may take as long as it needs. */
function heard({ body, headers }: Response, onPiece: () => void): Response {
  const pieces = new TransformStream({
    transform(piece, reply) {
      onPiece();
      reply.enqueue(piece);
    },
  });
  return new Response(body?.pipeThrough(pieces), { headers });
}

/**
 * A browser takes a request's headers along wherever a redirect leads. So one with headers is only
 * redirected where it can't leave the app's own server.
 */
function redirection({ method, address, headers }: HttpRequest): RequestInit {
  if (method !== 'GET') return { redirect: 'manual' };
  if (address.origin === globalThis.location?.origin) return { mode: 'same-origin' };
  return { redirect: Object.keys(headers).length > 0 ? 'manual' : 'follow' };
}

/** The one way in which a browser reports how much of a file has been sent. */
function sendWithProgress(request: HttpRequest): Promise<HttpReply> {
  const { method, address, body, timeouts, signal, onSendProgress } = request;
  return new Promise((resolve, reject) => {
    const exchange = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const fail = (kind: HttpErrorKind) => {
      clearTimeout(timer);
      reject(new HttpError(kind, request));
      exchange.abort();
    };
    const expectWithin = (limit: number, kind: HttpErrorKind) => {
      clearTimeout(timer);
      timer = setTimeout(fail, limit, kind);
    };
    exchange.upload.onprogress = ({ loaded, total }) => {
      expectWithin(timeouts.send, 'sendTimeout');
      onSendProgress?.(loaded, total);
    };
    exchange.upload.onload = () => expectWithin(timeouts.receive, 'receiveTimeout');
    exchange.onerror = () => fail('connectionLost');
    exchange.onload = () => {
      clearTimeout(timer);
      const { status, responseText } = exchange;
      resolve({ status, headers: replyHeaders(exchange), cookies: [], body: responseText });
    };

    exchange.open(method, address);
    for (const [name, value] of Object.entries(headersOf(request))) {
      exchange.setRequestHeader(name, value);
    }
    expectWithin(timeouts.send, 'sendTimeout');
    exchange.send(body);
    signal?.addEventListener('abort', () => fail('cancelled'), { once: true });
    if (signal?.aborted) fail('cancelled');
  });
}

function replyHeaders(exchange: XMLHttpRequest): Headers {
  const lines = exchange.getAllResponseHeaders().split('\r\n').filter(Boolean);
  return new Headers(lines.map((line) => line.split(/:\s*(.*)/, 2) as [string, string]));
}

function headersOf({ headers }: HttpRequest): Record<string, string> {
  const entries = Object.entries(headers);
  return Object.fromEntries(
    entries.map(([name, value]) => [movedHeaders[name.toLowerCase()] ?? name, value]),
  );
}
