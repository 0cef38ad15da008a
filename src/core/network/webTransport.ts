/*
 * Sends requests with `fetch`, or with `XMLHttpRequest` if the caller wants upload progress. Both
 * ways rename headers through `requestHeaders`, run their own timer and reject with an `HttpError`
 * whose kind tells timeout, cancellation and lost connection apart. A reply with an error status
 * is still returned as a reply, so judging the status is left to the caller.
 */
import { COOKIES_HEADER, headerAliases } from './headerAliases';
import { HttpError, type HttpErrorKind } from './httpError';
import type { HttpReply, HttpRequest, Transport } from './transport';

/** The slowest upload speed that doesn't cause a timeout. */
const MIN_BYTES_PER_MS = 32;

export const webTransport: Transport = {
  send: (request) => (request.onSendProgress ? sendWithProgress(request) : sendByFetch(request)),
};

async function sendByFetch(request: HttpRequest): Promise<HttpReply> {
  const { method, url, body, timeouts, signal, asFile } = request;
  const abortController = new AbortController();
  // An aborted `fetch` doesn't tell why it was aborted. `abortWith` therefore notes the kind
  // before aborting, and a failure without an abort keeps this initial value.
  let reason: HttpErrorKind = 'connectionLost';
  const abortWith = (kind: HttpErrorKind) => {
    reason = kind;
    abortController.abort();
  };
  const cancelRequest = () => abortWith('cancelled');
  // A signal that is already aborted fires no further event, so it is checked separately.
  if (signal?.aborted) cancelRequest();
  signal?.addEventListener('abort', cancelRequest);

  // `fetch` reports neither the connection nor the upload progress, so estimate the upload time.
  const uploadTime = body instanceof Blob ? body.size / MIN_BYTES_PER_MS : 0;
  let timer = setTimeout(abortWith, timeouts.receive + uploadTime, 'receiveTimeout');
  const restartTimeout = () => {
    clearTimeout(timer);
    timer = setTimeout(abortWith, timeouts.receive, 'receiveTimeout');
  };
  try {
    const response = await fetch(url, {
      method,
      body,
      headers: requestHeaders(request),
      signal: abortController.signal,
      credentials: 'omit',
      referrerPolicy: 'no-referrer',
      ...redirectOptions(request),
    });
    // The response has begun, so the allowance for the upload ends here. From now on the limit
    // applies to each gap between chunks, not to the whole download.
    restartTimeout();
    const download = watchDownload(response, restartTimeout);
    const content = await (asFile ? download.blob() : download.text());
    const cookies: string[] = JSON.parse(response.headers.get(COOKIES_HEADER) ?? '[]');
    // Status and headers come from the original response, because the one from `watchDownload` has
    // the default status 200.
    return { status: response.status, headers: response.headers, cookies, body: content };
  } catch (cause) {
    throw new HttpError(reason, request, { cause });
  } finally {
    // Runs after success and failure alike. Otherwise the timer would stay pending, and a signal
    // shared by several requests would collect listeners.
    clearTimeout(timer);
    signal?.removeEventListener('abort', cancelRequest);
  }
}

/**
 * Returns the same response, and calls `onChunk` for each chunk that arrives, so that slow
 * downloads don't time out.
 */
function watchDownload({ body, headers }: Response, onChunk: () => void): Response {
  const chunks = new TransformStream({
    transform(chunk, reply) {
      onChunk();
      reply.enqueue(chunk);
    },
  });
  // The headers are passed on because `blob()` takes the type of the file from the content type.
  return new Response(body?.pipeThrough(chunks), { headers });
}

/**
 * Browsers send the headers of a request to the target of a redirect, too. Requests with headers
 * may therefore only be redirected within the app's own server.
 */
function redirectOptions({ method, url, headers }: HttpRequest): RequestInit {
  if (method !== 'GET') return { redirect: 'manual' };
  // In the mode `same-origin`, `fetch` fails if a redirect leads to another origin. Outside
  // browsers there is no `location`, so this case is skipped.
  if (url.origin === globalThis.location?.origin) return { mode: 'same-origin' };
  return { redirect: Object.keys(headers).length > 0 ? 'manual' : 'follow' };
}

/** Uses `XMLHttpRequest`, because `fetch` doesn't report the upload progress. */
function sendWithProgress(request: HttpRequest): Promise<HttpReply> {
  const { method, url, body, timeouts, signal, onSendProgress } = request;
  return new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const rejectWith = (kind: HttpErrorKind) => {
      clearTimeout(timer);
      // A promise settles only once, so the first kind wins, and events that follow the abort
      // can't change it.
      reject(new HttpError(kind, request));
      xhr.abort();
    };
    const setRequestTimeout = (limit: number, kind: HttpErrorKind) => {
      clearTimeout(timer);
      timer = setTimeout(rejectWith, limit, kind);
    };
    xhr.upload.onprogress = ({ loaded, total }) => {
      // Each progress event restarts the timer. The send timeout thus limits the silence between
      // two events, and a long upload can go on as long as it advances.
      setRequestTimeout(timeouts.send, 'sendTimeout');
      onSendProgress?.(loaded, total);
    };
    // Once everything is sent, the wait for the reply begins, with its own limit and kind.
    xhr.upload.onload = () => setRequestTimeout(timeouts.receive, 'receiveTimeout');
    xhr.onerror = () => rejectWith('connectionLost');
    xhr.onload = () => {
      clearTimeout(timer);
      const { status, responseText } = xhr;
      resolve({ status, headers: parseReplyHeaders(xhr), cookies: [], body: responseText });
    };

    xhr.open(method, url);
    // Headers can only be set between `open` and `send`.
    for (const [name, value] of Object.entries(requestHeaders(request))) {
      xhr.setRequestHeader(name, value);
    }
    setRequestTimeout(timeouts.send, 'sendTimeout');
    xhr.send(body);
    signal?.addEventListener('abort', () => rejectWith('cancelled'), { once: true });
    // Covers a signal that was aborted before the listener was added.
    if (signal?.aborted) rejectWith('cancelled');
  });
}

function parseReplyHeaders(xhr: XMLHttpRequest): Headers {
  const lines = xhr.getAllResponseHeaders().split('\r\n').filter(Boolean);
  // Splits at the first colon only, because the group captures the rest: "location: a:b" gives
  // "location" and "a:b". The limit of 2 drops the empty text after the match.
  return new Headers(lines.map((line) => line.split(/:\s*(.*)/, 2) as [string, string]));
}

function requestHeaders({ headers }: HttpRequest): Record<string, string> {
  const entries = Object.entries(headers);
  return Object.fromEntries(
    entries.map(([name, value]) => [headerAliases[name.toLowerCase()] ?? name, value]),
  );
}
