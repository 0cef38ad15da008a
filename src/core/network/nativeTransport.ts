import type { CapacitorHttp, HttpResponse } from '@capacitor/core';
import { fromBase64 } from '#/platform/base64';
import { fileToBase64 } from '#/platform/files';
import { HttpError, type HttpErrorKind } from './httpError';
import type { HttpReply, HttpRequest, Transport } from './transport';
import { webTransport } from './webTransport';

/** Android's exceptions for failed requests. */
const errorKinds: Readonly<Record<string, HttpErrorKind>> = {
  ConnectException: 'unreachable',
  NoRouteToHostException: 'unreachable',
  UnknownHostException: 'unreachable',
  SSLHandshakeException: 'badCertificate',
  SSLPeerUnverifiedException: 'badCertificate',
  SocketTimeoutException: 'receiveTimeout',
};

const redirectStatuses = new Set([301, 302, 303, 307, 308]);
const MAX_REDIRECTS = 5;

/**
 * Sends requests with the phone's native HTTP client. Unlike the web view, it can set all headers.
 */
export function nativeTransport(http: Pick<typeof CapacitorHttp, 'request'>): Transport {
  async function send(request: HttpRequest, redirectCount = 0): Promise<HttpReply> {
    const reply = await sendOnce(request);
    const target = request.method === 'GET' && reply.headers.get('location');
    if (!target || !redirectStatuses.has(reply.status) || redirectCount === MAX_REDIRECTS)
      return reply;
    const url = new URL(target, request.url);
    const headers = url.origin === request.url.origin ? request.headers : {};
    return send({ ...request, url, headers }, redirectCount + 1);
  }

  async function sendOnce(request: HttpRequest): Promise<HttpReply> {
    const { method, url, headers, body, timeouts, asFile } = request;
    const startTime = Date.now();
    try {
      const response = await http.request({
        method,
        url: url.href,
        headers: { ...headers },
        ...(body instanceof Blob
          ? { data: await fileToBase64(body), dataType: 'file' }
          : { data: body }),
        connectTimeout: timeouts.connect,
        readTimeout: timeouts.receive,
        disableRedirects: true,
        responseType: asFile ? 'blob' : 'text',
      });
      return toHttpReply(response, asFile);
    } catch (cause) {
      // On iOS, only the translated error message mentions a timeout. Compare the time instead.
      const isLate = Date.now() - startTime >= timeouts.receive;
      const kind = errorKinds[(cause as { code?: string }).code ?? ''];
      throw new HttpError(kind ?? (isLate ? 'receiveTimeout' : 'connectionLost'), request, {
        cause,
      });
    }
  }

  return {
    send: (request) =>
      // Only the web view reports the upload progress. It also doesn't need files as Base64.
      request.onSendProgress
        ? webTransport.send(request)
        : rejectWhenCancelled(request, send(request)),
  };
}

/**
 * Rejects when the signal aborts. The native client can't cancel a request, so its response is
 * ignored.
 */
function rejectWhenCancelled(request: HttpRequest, reply: Promise<HttpReply>): Promise<HttpReply> {
  const { signal } = request;
  if (!signal) return reply;
  return new Promise((resolve, reject) => {
    const cancel = () => reject(new HttpError('cancelled', request));
    signal.addEventListener('abort', cancel, { once: true });
    if (signal.aborted) cancel();
    reply.then(resolve, reject);
  });
}

function toHttpReply(
  { status, headers: receivedHeaders, data }: HttpResponse,
  asFile = false,
): HttpReply {
  const headers = new Headers();
  for (const [name, value] of Object.entries(receivedHeaders)) {
    // Android includes the status line as a header without a name.
    if (name && name !== 'null') headers.set(name, value);
  }
  const type = headers.get('content-type') ?? '';
  const cookies = splitCookies(headers.get('set-cookie') ?? '');
  const reply = { status, headers, cookies };
  if (typeof data !== 'string') return { ...reply, body: data };
  // The phone has already parsed the JSON. If it was a string, `parseReplyBody` would parse that
  // again.
  if (data && type.includes('json')) return { ...reply, body: JSON.stringify(data) };
  const isFile = asFile && status < 400;
  return { ...reply, body: isFile ? new Blob([fromBase64(data)], { type }) : data };
}

/**
 * Splits the cookies of a response. Phones join them with commas, but cookies also contain commas
 * in their dates.
 */
function splitCookies(joinedCookies: string): string[] {
  return joinedCookies.split(/,\s*(?=[^\s;,=]+=)/).filter(Boolean);
}
