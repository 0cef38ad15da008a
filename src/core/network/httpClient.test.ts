import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { AppEnvironment } from '#/core/config/environment';
import { RemoteExceptionKind } from '#/core/failures/remoteException';
import { pause } from '#/core/pause';
import { preferences } from '#/core/preferences/preferences';
import { anything } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { apiClient, externalApiClient } from './clients';
import type { HttpErrorKind } from './httpError';
import { lost, MemoryBackend, reply } from './memoryBackend';
import { jsonObject } from './successReplies';
import type { HttpRequest } from './transport';

class Anything extends record('Anything', { data: anything('data') }) {}

const call = (path: string, mayRepeat = false) =>
  apiClient().request(path, jsonObject(Anything), { mayRepeat });

const kindOf = (failure: unknown) => (failure as { kind: unknown }).kind;

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('a lost call', () => {
  const arrivesAtFourth = (kind: HttpErrorKind) => [
    lost(kind),
    lost(kind),
    lost(kind),
    reply({ data: 'here' }),
  ];

  it('that only reads is sent three times more, three seconds apart', async () => {
    const backend = new MemoryBackend({ '/read': arrivesAtFourth('receiveTimeout') });
    const answer = call('/read', true);
    await vi.advanceTimersByTimeAsync(8_999);
    expect(backend.requests).toHaveLength(3);
    await vi.advanceTimersByTimeAsync(1);
    expect((await answer)?.data).toBe('here');
  });

  it.each([
    { kind: 'receiveTimeout', times: 1 },
    { kind: 'connectionLost', times: 1 },
    { kind: 'connectTimeout', times: 4 },
    { kind: 'unreachable', times: 4 },
  ] as const)('that changes something is sent $times times after "$kind"', async (given) => {
    const backend = new MemoryBackend({ '/give': arrivesAtFourth(given.kind) });
    const outcome = call('/give').catch(() => {});
    await vi.runAllTimersAsync();
    await outcome;
    expect(backend.requests).toHaveLength(given.times);
  });

  it('fails with what went wrong first', async () => {
    const answers = [lost('receiveTimeout'), lost('connectionLost')];
    const backend = new MemoryBackend({ '/read': answers });
    const failure = call('/read', true).catch(kindOf);
    await vi.runAllTimersAsync();
    expect(await failure).toBe(RemoteExceptionKind.timeout);
    expect(backend.requests).toHaveLength(4);
  });

  it('that changes something fails with what came of the attempt that got through', async () => {
    new MemoryBackend({ '/give': [lost('unreachable'), lost('receiveTimeout')] });
    const failure = call('/give').catch(kindOf);
    await vi.runAllTimersAsync();
    expect(await failure).toBe(RemoteExceptionKind.timeout);
  });

  it('is not sent again by itself once the user has waited long enough', async () => {
    const hangs = (request: HttpRequest) =>
      pause(30_000).then(() => lost('receiveTimeout')(request));
    const backend = new MemoryBackend({ '/read': hangs });
    const failure = call('/read', true).catch(kindOf);
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await failure).toBe(RemoteExceptionKind.timeout);
    expect(backend.requests).toHaveLength(1);
  });

  it('is not sent again after a refusal', async () => {
    const backend = new MemoryBackend({ '/read': reply({}, { status: 500 }) });
    expect(await call('/read', true).catch(kindOf)).toBe(RemoteExceptionKind.serverDefined);
    expect(backend.requests).toHaveLength(1);
  });
});

it('sends nothing while the device is offline', async () => {
  const backend = new MemoryBackend({ '/read': reply({}) });
  backend.network.change('none');
  expect(await call('/read', true).catch(kindOf)).toBe(RemoteExceptionKind.noInternet);
  expect(backend.requests).toHaveLength(0);
});

describe('a request of the backend', () => {
  const home = new URL(AppEnvironment.webAppBaseUrl()).origin;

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
      to: `${home}/chef/api/public/validatePassword`,
    },
  ])('for $path goes from the base $base to $to', async ({ base, path, to }) => {
    const backend = new MemoryBackend({ [path]: reply({}) });
    await preferences().set('baseURL', base);
    await call(path);
    expect(backend.requests[0]?.address.href).toBe(to);
  });

  it('says where it comes from, and carries the last session cookie', async () => {
    const backend = new MemoryBackend({ '/api/graph': reply({}), '/validatePassword': reply({}) });
    await preferences().set('app_cookie', ['a_t=old', 'a_t=new; Path=/']);
    await preferences().set('server_languageCode', 'fr-ca');
    await call('/api/graph');
    await call('/api/public/validatePassword');
    const [usual, publicOne] = backend.requests.map(({ headers }) => headers);
    expect(usual).toMatchObject({ pltfm: '2', lng: 'fr-ca', Cookie: 'a_t=new; Path=/' });
    expect(usual).not.toHaveProperty('origin');
    expect(publicOne).toMatchObject({ pltfm: '1', origin: `${home}/` });
  });

  it('keeps the session from another backend, which a sign-in may ask', async () => {
    const other = new MemoryBackend({ '/api/graph': reply({}) });
    await preferences().set('app_cookie', ['a_t=secret']);
    const options = { backend: new URL('https://other.example') };
    await apiClient().request('/api/graph', jsonObject(Anything), options);
    expect(other.requests[0]?.address.host).toBe('other.example');
    expect(other.requests[0]?.headers).not.toHaveProperty('Cookie');
  });
});

describe('the session cookie', () => {
  const cookies = ['A_T=fresh; Path=/; HttpOnly', 'lng=en', 'a_tracker=1'];

  it('is kept as the backend sent it, and stays when a reply brings none', async () => {
    new MemoryBackend({ '/in': reply({}, { cookies }), '/on': reply({}, { cookies: ['lng=en'] }) });
    await call('/in');
    await call('/on');
    expect(preferences().get('app_cookie')).toEqual(['A_T=fresh; Path=/; HttpOnly']);
  });

  it('does not come back with a reply that is late for the sign-out', async () => {
    const late = async () => {
      await preferences().clearSession();
      return reply({}, { cookies });
    };
    new MemoryBackend({ '/on': late });
    await preferences().set('app_cookie', ['a_t=old']);
    await call('/on');
    expect(preferences().get('app_cookie')).toEqual([]);
  });

  it('is not taken from strangers', async () => {
    new MemoryBackend({ '/in': reply({}, { cookies }) });
    const address = new URL('https://stranger.example/in');
    await externalApiClient().request(address, jsonObject(Anything));
    expect(preferences().get('app_cookie')).toEqual([]);
  });
});
