import type { CapacitorHttp, HttpResponse } from '@capacitor/core';
import { fromBase64, toBase64 } from '#/platform/base64';
import { HttpError, type HttpErrorKind } from './httpError';
import type { HttpReply, HttpRequest, Transport } from './transport';
import { webTransport } from './webTransport';

/** What Android calls the ways in which a call gets lost. */
const kinds: Readonly<Record<string, HttpErrorKind>> = {
  ConnectException: 'unreachable',
  NoRouteToHostException: 'unreachable',
  UnknownHostException: 'unreachable',
  SSLHandshakeException: 'badCertificate',
  SSLPeerUnverifiedException: 'badCertificate',
  SocketTimeoutException: 'receiveTimeout',
};

const redirects = new Set([301, 302, 303, 307, 308]);
const mostRedirects = 5;

/** The phone's own HTTP client. Unlike its web view it may set every header. */
export function nativeTransport(http: Pick<typeof CapacitorHttp, 'request'>): Transport {
  async function send(request: HttpRequest, followed = 0): Promise<HttpReply> {
    const reply = await exchange(request);
    const target = request.method === 'GET' && reply.headers.get('location');
    if (!target || !redirects.has(reply.status) || followed === mostRedirects) return reply;
    const address = new URL(target, request.address);
    const headers = address.origin === request.address.origin ? request.headers : {};
    return send({ ...request, address, headers }, followed + 1);
  }

  async function exchange(request: HttpRequest): Promise<HttpReply> {
    const { method, address, headers, body, timeouts, asFile } = request;
    const started = Date.now();
    try {
      const response = await http.request({
        method,
        url: address.href,
        headers: { ...headers },
        ...(body instanceof Blob
          ? { data: await base64Of(body), dataType: 'file' }
          : { data: body }),
        connectTimeout: timeouts.connect,
        readTimeout: timeouts.receive,
        disableRedirects: true,
        responseType: asFile ? 'blob' : 'text',
      });
      return replyOf(response, asFile);
    } catch (cause) {
      // An iPhone says only in the user's language that the time is up.
      const isLate = Date.now() - started >= timeouts.receive;
      const kind = kinds[(cause as { code?: string }).code ?? ''];
      throw new HttpError(kind ?? (isLate ? 'receiveTimeout' : 'connectionLost'), request, {
        cause,
      });
    }
  }

  return {
    send: (request) =>
      // Only the web view tells how far a file has come, and takes it without a detour through text.
      request.onSendProgress ? webTransport.send(request) : unlessCancelled(request, send(request)),
  };
}

/** The phone can't cancel a call: it runs to its end, and its reply is dropped. */
function unlessCancelled(request: HttpRequest, reply: Promise<HttpReply>): Promise<HttpReply> {
  const { signal } = request;
  if (!signal) return reply;
  return new Promise((resolve, reject) => {
    const cancel = () => reject(new HttpError('cancelled', request));
    signal.addEventListener('abort', cancel, { once: true });
    if (signal.aborted) cancel();
    reply.then(resolve, reject);
  });
}

function replyOf({ status, headers: received, data }: HttpResponse, asFile = false): HttpReply {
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

async function base64Of(content: Blob): Promise<string> {
  return toBase64(new Uint8Array(await content.arrayBuffer()));
}
