/*
 * Tests the API clients from the call down to the requests that arrive at a fake transport. Each
 * test creates a `MemoryBackend`, which installs that transport and fresh preferences, then makes
 * calls and inspects the recorded requests or the stored preferences. The backend must therefore
 * be created before a test sets preferences. Time is simulated, so pauses between retries pass
 * only when a test advances the clock.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { AppEnvironment } from '#/core/config/environment';
import { RemoteExceptionKind } from '#/core/failures/remoteException';
import { preferences } from '#/core/preferences/preferences';
import { anyValue } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { sleep } from '#/core/sleep';
import { apiClient, externalApiClient } from './clients';
import type { HttpErrorKind } from './httpError';
import { failWith, jsonReply, MemoryBackend } from './memoryBackend';
import { jsonObject } from './successReplies';
import type { HttpRequest } from './transport';

/**
 * Accepts whatever is under `data`, and also `{}`, so the tests don't depend on the structure of a
 * reply.
 */
class Anything extends record('Anything', { data: anyValue('data') }) {}

const call = (path: string, isIdempotent = false) =>
  apiClient().request(path, jsonObject(Anything), { isIdempotent });

/**
 * Used as a `catch` handler, so a failure becomes a value to compare. If the call succeeds by
 * mistake, its result reaches the comparison instead and the test fails.
 */
const kindOf = (failure: unknown) => (failure as { kind: unknown }).kind;

beforeEach(() => {
  // This also replaces `Date`, so the time that the client notes for the first attempt follows the
  // simulated clock.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('a failed request', () => {
  const succeedsAtFourthAttempt = (kind: HttpErrorKind) => [
    failWith(kind),
    failWith(kind),
    failWith(kind),
    jsonReply({ data: 'here' }),
  ];

  it('is retried three times, with pauses of three seconds, if it is idempotent', async () => {
    const backend = new MemoryBackend({ '/read': succeedsAtFourthAttempt('receiveTimeout') });
    const response = call('/read', true);
    // The attempts start at 0, 3,000, 6,000 and 9,000 ms, so one millisecond before the end only
    // three have been made.
    await vi.advanceTimersByTimeAsync(8_999);
    expect(backend.requests).toHaveLength(3);
    await vi.advanceTimersByTimeAsync(1);
    expect((await response)?.data).toBe('here');
  });

  // After the first two kinds the backend may already have acted on the request, so sending it
  // again could repeat the action. The last two mean that it never arrived, which allows the first
  // attempt and three retries.
  it.each([
    { kind: 'receiveTimeout', times: 1 },
    { kind: 'connectionLost', times: 1 },
    { kind: 'connectTimeout', times: 4 },
    { kind: 'unreachable', times: 4 },
  ] as const)(
    'is sent $times times in total after "$kind" if it is not idempotent',
    async (input) => {
      const backend = new MemoryBackend({ '/give': succeedsAtFourthAttempt(input.kind) });
      // The handler is attached before the clock runs, because a rejection during
      // `runAllTimersAsync` would otherwise count as unhandled.
      const outcome = call('/give').catch(() => {});
      await vi.runAllTimersAsync();
      await outcome;
      expect(backend.requests).toHaveLength(input.times);
    },
  );

  it('reports the first error', async () => {
    // The last response is repeated, so the four attempts fail with one timeout and then three
    // lost connections. The expected kind belongs to the first of them.
    const responses = [failWith('receiveTimeout'), failWith('connectionLost')];
    const backend = new MemoryBackend({ '/read': responses });
    const failure = call('/read', true).catch(kindOf);
    await vi.runAllTimersAsync();
    expect(await failure).toBe(RemoteExceptionKind.timeout);
    expect(backend.requests).toHaveLength(4);
  });

  it('reports the error of the attempt that may have reached the backend', async () => {
    // The first failure proves that nothing was sent, so even this request is retried. The second
    // leaves that open, which ends the retries and makes the timeout the error worth reporting.
    new MemoryBackend({ '/give': [failWith('unreachable'), failWith('receiveTimeout')] });
    const failure = call('/give').catch(kindOf);
    await vi.runAllTimersAsync();
    expect(await failure).toBe(RemoteExceptionKind.timeout);
  });

  it('is not retried if the user has already waited for a long time', async () => {
    // The attempt itself lasts 30 seconds before it fails, unlike in the tests above, where
    // failures are immediate.
    const hangingTransport = (request: HttpRequest) =>
      sleep(30_000).then(() => failWith('receiveTimeout')(request));
    const backend = new MemoryBackend({ '/read': hangingTransport });
    const failure = call('/read', true).catch(kindOf);
    await vi.advanceTimersByTimeAsync(30_000);
    // The clock stands still from here on, so this would never settle if the client were pausing
    // before another attempt.
    expect(await failure).toBe(RemoteExceptionKind.timeout);
    expect(backend.requests).toHaveLength(1);
  });

  it('is not retried if the backend has rejected it', async () => {
    // A status of 500 is an answer, so the request isn't repeated although it is idempotent.
    const backend = new MemoryBackend({ '/read': jsonReply({}, { status: 500 }) });
    expect(await call('/read', true).catch(kindOf)).toBe(RemoteExceptionKind.serverDefined);
    expect(backend.requests).toHaveLength(1);
  });
});

it('sends nothing while the device is offline', async () => {
  const backend = new MemoryBackend({ '/read': jsonReply({}) });
  // This changes the connectivity service that the backend's constructor has installed, so the
  // client's own check reports the device as offline.
  backend.network.change('none');
  expect(await call('/read', true).catch(kindOf)).toBe(RemoteExceptionKind.noInternet);
  expect(backend.requests).toHaveLength(0);
});

describe('a request to the backend', () => {
  const ownOrigin = new URL(AppEnvironment.webAppBaseUrl()).origin;

  // The first two cases show that `/chef` is added to a path once and not doubled. The third adds
  // it although the base URL lacks it. In the last, a public path goes to the app's own origin,
  // whatever the base URL is.
  it.each([
    {
      base: 'https://acme.example/chef/',
      path: '/api/graph',
      to: 'https://acme.example/chef/api/graph',
    },
    {
      base: 'https://acme.example/chef/',
      path: '/chef/api/graph',
      to: 'https://acme.example/chef/api/graph',
    },
    { base: 'https://acme.example', path: '/api/graph', to: 'https://acme.example/chef/api/graph' },
    {
      base: 'https://acme.example',
      path: '/api/public/validatePassword',
      to: `${ownOrigin}/chef/api/public/validatePassword`,
    },
  ])('for $path with the base URL $base goes to $to', async ({ base, path, to }) => {
    // The path works as a key because each expected URL ends with it. An unmatched URL would get
    // status 404 and the call would fail.
    const backend = new MemoryBackend({ [path]: jsonReply({}) });
    await preferences().set('baseURL', base);
    await call(path);
    expect(backend.requests[0]?.url.href).toBe(to);
  });

  it('has the headers of the app and the last session cookie', async () => {
    const backend = new MemoryBackend({
      '/api/graph': jsonReply({}),
      '/validatePassword': jsonReply({}),
    });
    // Both entries have the same name, and the later one must win. It is sent as stored, including
    // its attributes.
    await preferences().set('app_cookie', ['a_t=old', 'a_t=new; Path=/']);
    await preferences().set('server_languageCode', 'fr-ca');
    await call('/api/graph');
    await call('/api/public/validatePassword');
    // The requests are recorded in the order of the calls, so the private one comes first.
    const [privateHeaders, publicHeaders] = backend.requests.map(({ headers }) => headers);
    expect(privateHeaders).toMatchObject({ pltfm: '2', lng: 'fr-ca', Cookie: 'a_t=new; Path=/' });
    expect(privateHeaders).not.toHaveProperty('origin');
    expect(publicHeaders).toMatchObject({ pltfm: '1', origin: `${ownOrigin}/` });
  });

  it('does not send the session to another backend', async () => {
    // Keys are compared with the end of a URL only, so this backend also answers for the other
    // host.
    const otherBackend = new MemoryBackend({ '/api/graph': jsonReply({}) });
    await preferences().set('app_cookie', ['a_t=secret']);
    const options = { backend: new URL('https://other.example') };
    await apiClient().request('/api/graph', jsonObject(Anything), options);
    expect(otherBackend.requests[0]?.url.host).toBe('other.example');
    expect(otherBackend.requests[0]?.headers).not.toHaveProperty('Cookie');
  });
});

describe('the session cookie', () => {
  // The first name differs from `a_t` only in case and must be recognized. `a_tracker` merely
  // begins like it and must be ignored.
  const cookies = ['A_T=fresh; Path=/; HttpOnly', 'lng=en', 'a_tracker=1'];

  it('is stored unchanged, and kept if a response contains none', async () => {
    new MemoryBackend({
      '/in': jsonReply({}, { cookies }),
      '/on': jsonReply({}, { cookies: ['lng=en'] }),
    });
    await call('/in');
    await call('/on');
    expect(preferences().get('app_cookie')).toEqual(['A_T=fresh; Path=/; HttpOnly']);
  });

  it('is not accepted from other servers', async () => {
    new MemoryBackend({ '/in': jsonReply({}, { cookies }) });
    const url = new URL('https://stranger.example/in');
    await externalApiClient().request(url, jsonObject(Anything));
    expect(preferences().get('app_cookie')).toEqual([]);
  });
});
