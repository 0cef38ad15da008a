/*
 * Tests `webTransport` against a real HTTP server on this machine. Each test starts its own server
 * with `serve`, sends requests with `post`, and leaves the shutdown to `afterEach`. None of the
 * requests reports upload progress, so all of them take the `fetch` path.
 */
import { once } from 'node:events';
import { createServer, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, expect, it } from 'vitest';
import { equalTimeouts } from './httpClient';
import type { HttpRequest } from './transport';
import { webTransport } from './webTransport';

let server: Server;

async function serve(listener: RequestListener): Promise<string> {
  // Port 0 lets the system pick a free port. It is known only once the server is listening, hence
  // the wait before `address()`.
  server = createServer(listener).listen(0);
  await once(server, 'listening');
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}
afterEach(() => {
  // Some tests leave requests unanswered. Their connections are cut first, since `close` alone
  // would wait for them.
  server.closeAllConnections();
  server.close();
});

/**
 * `options` comes last, so a test can replace any default, including the method and the timeouts.
 */
const post = (url: string, options: Partial<HttpRequest> = {}) =>
  webTransport.send({
    method: 'POST',
    url: new URL(url),
    headers: {},
    timeouts: equalTimeouts(5_000),
    ...options,
  });

it('sends and receives headers that browsers forbid under other names', async () => {
  const cookies = ['a_t=new; Path=/', 'lng=en'];
  const url = await serve(({ headers }, response) => {
    response.setHeader('x-app-set-cookie', JSON.stringify(cookies));
    // The server echoes the headers it received, so the test can check what was really sent.
    response.end(JSON.stringify(headers));
  });
  const headers = {
    Cookie: 'a_t=old',
    origin: 'https://x.example',
    'User-Agent': 'android',
    lng: 'en',
  };
  const reply = await post(url, { headers });
  expect(reply.cookies).toEqual(cookies);
  // `fetch` adds headers of its own, so only the listed ones are compared.
  expect(JSON.parse(String(reply.body))).toMatchObject({
    'x-app-cookie': 'a_t=old',
    'x-app-origin': 'https://x.example',
    'x-app-user-agent': 'android',
    lng: 'en',
  });
});

it('does not send the session to the target of a redirect', async () => {
  const visitedPaths: string[] = [];
  const url = await serve(({ url = '' }, response) => {
    visitedPaths.push(url);
    response.writeHead(302, { location: '/elsewhere' }).end();
  });
  const headers = { a_t: 't0ken' };
  // The 302 itself is the reply, both for a POST and for a GET with headers. Had either been
  // followed, '/elsewhere' would be among the visited paths.
  expect((await post(url, { headers })).status).toBe(302);
  expect((await post(url, { method: 'GET', headers })).status).toBe(302);
  expect(visitedPaths).toEqual(['/', '/']);
});

it('does not time out while a file is still arriving', async () => {
  const url = await serve(async (_, response) => {
    response.setHeader('content-type', 'application/pdf');
    // Ten pieces with pauses of 60 ms take about 600 ms, twice the timeout of 300 ms. The download
    // succeeds only because each piece restarts the timer. Ten times the five bytes of 'piece'
    // make the size of 50.
    for (let piece = 0; piece < 10; piece++) {
      response.write('piece');
      await new Promise((resolve) => setTimeout(resolve, 60));
    }
    response.end();
  });
  const timeouts = equalTimeouts(300);
  const { body } = await post(url, { method: 'GET', timeouts, asFile: true });
  expect(body).toMatchObject({ size: 50, type: 'application/pdf' });
});

it('distinguishes timeouts, lost connections and cancelled requests', async () => {
  const url = await serve(({ url }, response) => {
    // Any other path is never answered, which leaves the request open until it times out or is
    // cancelled.
    if (url === '/lost') response.destroy();
  });
  const abortController = new AbortController();
  const timeouts = equalTimeouts(20);
  await expect(post(url, { timeouts })).rejects.toMatchObject({ kind: 'receiveTimeout' });
  await expect(post(`${url}/lost`)).rejects.toMatchObject({ kind: 'connectionLost' });
  // This call has the default timeout of 5 seconds, so the abort ends it long before the timer
  // could.
  const call = post(url, { signal: abortController.signal });
  abortController.abort();
  await expect(call).rejects.toMatchObject({ kind: 'cancelled' });
});
