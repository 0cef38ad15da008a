import { COOKIES_HEADER, headerAliases } from './headerAliases';
import { HttpError, type HttpErrorKind } from './httpError';
import type { HttpReply, HttpRequest, Transport } from './transport';

/** The slowest connection on which a file still gets through, in bytes a millisecond. */
const MIN_BYTES_PER_MS = 32;

export const webTransport: Transport = {
  send: (request) => (request.onSendProgress ? sendWithProgress(request) : sendByFetch(request)),
};

async function sendByFetch(request: HttpRequest): Promise<HttpReply> {
  const { method, url, body, timeouts, signal, asFile } = request;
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
  const sending = body instanceof Blob ? body.size / MIN_BYTES_PER_MS : 0;
  let timer = setTimeout(stop, timeouts.receive + sending, 'receiveTimeout');
  const expectMore = () => {
    clearTimeout(timer);
    timer = setTimeout(stop, timeouts.receive, 'receiveTimeout');
  };
  try {
    const response = await fetch(url, {
      method,
      body,
      headers: requestHeaders(request),
      signal: aborting.signal,
      credentials: 'omit',
      referrerPolicy: 'no-referrer',
      ...redirectOptions(request),
    });
    expectMore();
    const arriving = watchDownload(response, expectMore);
    const content = await (asFile ? arriving.blob() : arriving.text());
    const cookies: string[] = JSON.parse(response.headers.get(COOKIES_HEADER) ?? '[]');
    return { status: response.status, headers: response.headers, cookies, body: content };
  } catch (cause) {
    throw new HttpError(reason, request, { cause });
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', cancel);
  }
}

/** The same reply, which tells of each piece that arrives: a slow line may take as long as it needs. */
function watchDownload({ body, headers }: Response, onPiece: () => void): Response {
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
function redirectOptions({ method, url, headers }: HttpRequest): RequestInit {
  if (method !== 'GET') return { redirect: 'manual' };
  if (url.origin === globalThis.location?.origin) return { mode: 'same-origin' };
  return { redirect: Object.keys(headers).length > 0 ? 'manual' : 'follow' };
}

/** The one way in which a browser reports how much of a file has been sent. */
function sendWithProgress(request: HttpRequest): Promise<HttpReply> {
  const { method, url, body, timeouts, signal, onSendProgress } = request;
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
      resolve({ status, headers: parseReplyHeaders(exchange), cookies: [], body: responseText });
    };

    exchange.open(method, url);
    for (const [name, value] of Object.entries(requestHeaders(request))) {
      exchange.setRequestHeader(name, value);
    }
    expectWithin(timeouts.send, 'sendTimeout');
    exchange.send(body);
    signal?.addEventListener('abort', () => fail('cancelled'), { once: true });
    if (signal?.aborted) fail('cancelled');
  });
}

function parseReplyHeaders(exchange: XMLHttpRequest): Headers {
  const lines = exchange.getAllResponseHeaders().split('\r\n').filter(Boolean);
  return new Headers(lines.map((line) => line.split(/:\s*(.*)/, 2) as [string, string]));
}

function requestHeaders({ headers }: HttpRequest): Record<string, string> {
  const entries = Object.entries(headers);
  return Object.fromEntries(
    entries.map(([name, value]) => [headerAliases[name.toLowerCase()] ?? name, value]),
  );
}
