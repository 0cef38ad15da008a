import type { CapacitorHttp, HttpResponse } from '@capacitor/core';
import { fromBase64, toBase64 } from '#/platform/base64';
import { HttpError, type HttpErrorKind } from './httpError';
import type { HttpReply, HttpRequest, Transport } from './transport';
import { webTransport } from './webTransport';

/** What Android calls the ways in which a call gets lost. */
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

/** The phone's own HTTP client. Unlike its web view it may set every header. */
export function nativeTransport(http: Pick<typeof CapacitorHttp, 'request'>): Transport {
  async function send(request: HttpRequest, followed = 0): Promise<HttpReply> {
    const reply = await sendOnce(request);
    const target = request.method === 'GET' && reply.headers.get('location');
    if (!target || !redirectStatuses.has(reply.status) || followed === MAX_REDIRECTS) return reply;
    const url = new URL(target, request.url);
    const headers = url.origin === request.url.origin ? request.headers : {};
    return send({ ...request, url, headers }, followed + 1);
  }

  async function sendOnce(request: HttpRequest): Promise<HttpReply> {
    const { method, url, headers, body, timeouts, asFile } = request;
    const started = Date.now();
    try {
      const response = await http.request({
        method,
        url: url.href,
        headers: { ...headers },
        ...(body instanceof Blob
          ? { data: await blobToBase64(body), dataType: 'file' }
          : { data: body }),
        connectTimeout: timeouts.connect,
        readTimeout: timeouts.receive,
        disableRedirects: true,
        responseType: asFile ? 'blob' : 'text',
      });
      return toHttpReply(response, asFile);
    } catch (cause) {
      // An iPhone says only in the user's language that the time is up.
      const isLate = Date.now() - started >= timeouts.receive;
      const kind = errorKinds[(cause as { code?: string }).code ?? ''];
      throw new HttpError(kind ?? (isLate ? 'receiveTimeout' : 'connectionLost'), request, {
        cause,
      });
    }
  }

  return {
    send: (request) =>
      // Only the web view tells how far a file has come, and takes it without a detour through text.
      request.onSendProgress
        ? webTransport.send(request)
        : rejectWhenCancelled(request, send(request)),
  };
}

/** The phone can't cancel a call: it runs to its end, and its reply is dropped. */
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

function toHttpReply({ status, headers: received, data }: HttpResponse, asFile = false): HttpReply {
  const headers = new Headers();
  for (const [name, value] of Object.entries(received)) {
    // Android counts the status line among the headers, without a name.
    if (name && name !== 'null') headers.set(name, value);
  }
  const type = headers.get('content-type') ?? '';
  const cookies = splitCookies(headers.get('set-cookie') ?? '');
  const reply = { status, headers, cookies };
  if (typeof data !== 'string') return { ...reply, body: data };
  // A phone has read JSON already, and a text out of it would be read once more.
  if (data && type.includes('json')) return { ...reply, body: JSON.stringify(data) };
  const isFile = asFile && status < 400;
  return { ...reply, body: isFile ? new Blob([fromBase64(data)], { type }) : data };
}

/** Phones join several cookies with commas, which also stand in the dates inside them. */
function splitCookies(joined: string): string[] {
  return joined.split(/,\s*(?=[^\s;,=]+=)/).filter(Boolean);
}

async function blobToBase64(content: Blob): Promise<string> {
  return toBase64(new Uint8Array(await content.arrayBuffer()));
}
