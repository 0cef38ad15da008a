// @vitest-environment happy-dom
import type { HttpOptions, HttpResponse } from '@capacitor/core';
import { describe, expect, it } from 'vitest';
import { equalTimeouts } from './httpClient';
import { nativeTransport } from './nativeTransport';
import { parseReplyBody } from './replyData';
import type { HttpRequest } from './transport';

/**
 * The header plays the role of the session, which the redirect test follows from host to host.
 */
const request: HttpRequest = {
  method: 'GET',
  url: new URL('https://teams.example/chef/media/download/1.png'),
  headers: { a_t: 't0ken' },
  timeouts: equalTimeouts(30_000),
};
const response = (overrides: Partial<HttpResponse>): HttpResponse => ({
  status: 200,
  headers: {},
  data: '',
  url: '',
  ...overrides,
});

describe('the HTTP client of a phone', () => {
  it('does not send the session to another host after a redirect', async () => {
    const sentOptions: HttpOptions[] = [];
    // The first target is relative and stays on the host, and the second leads to another one.
    const redirectUrls = ['/chef/media/2.png', 'https://files.example/2.png?signature=1'];
    const transport = nativeTransport({
      async request(options) {
        // `push` returns the new length, so the first request gets index 0. The third finds no
        // target and receives the picture.
        const location = redirectUrls[sentOptions.push(options) - 1];
        if (location) return response({ status: 302, headers: { Location: location } });
        // The phone delivers files as Base64, which the transport has to decode.
        return response({ headers: { 'Content-Type': 'image/png' }, data: btoa('pixels') });
      },
    });
    const { body } = await transport.send({ ...request, asFile: true });
    expect(await (body as Blob).text()).toBe('pixels');
    // The headers survive the first redirect, because the origin is the same, and are dropped at
    // the second.
    expect(sentOptions.map(({ url, headers }) => [url, headers])).toEqual([
      [request.url.href, request.headers],
      ['https://teams.example/chef/media/2.png', request.headers],
      [redirectUrls[1], {}],
    ]);
  });

  it('separates cookies that contain commas in their dates', async () => {
    // The comma after `Wed` must not split the cookie. What follows it is `21 Oct`, not a name
    // with an equals sign, as in `lng=en`.
    const cookies = ['a_t=1; Expires=Wed, 21 Oct 2026 07:28:00 GMT; Path=/', 'lng=en'];
    const headers = { 'set-cookie': cookies.join(', ') };
    const transport = nativeTransport({ request: async () => response({ headers }) });
    expect((await transport.send(request)).cookies).toEqual(cookies);
  });

  it.each([{ id: 7 }, 'Closed today', ''])(
    'returns JSON that the phone has already parsed: %j',
    async (data) => {
      const headers = { 'content-type': 'application/json; charset=utf-8' };
      const transport = nativeTransport({ request: async () => response({ headers, data }) });
      // The text `Closed today` isn't valid JSON, so it survives only if the transport quotes it
      // before the body is parsed. An empty body gives `undefined`.
      expect(parseReplyBody(await transport.send(request))).toEqual(data || undefined);
    },
  );

  it('sends the bytes of a form unchanged', async () => {
    // 255 never occurs in UTF-8, and 13 and 10 form a line break, so treating the body as text
    // could change it.
    const bytes = new Uint8Array([0, 255, 13, 10]);
    let data: unknown;
    const transport = nativeTransport({
      async request(options) {
        data = options.data;
        return response({});
      },
    });
    await transport.send({ ...request, method: 'POST', body: new Blob([bytes]) });
    // The plugin receives Base64, so it is decoded before the comparison.
    expect(Buffer.from(String(data), 'base64')).toEqual(Buffer.from(bytes));
  });

  // The first two codes are in the transport's table. The last isn't, and it fails at once, long
  // before the 30-second limit, so it counts as a lost connection and not as a timeout.
  it.each([
    ['UnknownHostException', 'unreachable'],
    ['SocketTimeoutException', 'receiveTimeout'],
    ['NSURLErrorDomain', 'connectionLost'],
  ])('reports %s as "%s"', async (code, kind) => {
    const failingPlugin = {
      request: () => Promise.reject(Object.assign(new Error('x'), { code })),
    };
    await expect(nativeTransport(failingPlugin).send(request)).rejects.toMatchObject({ kind });
  });
});
