import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { analyticsService } from '#/core/analytics/analyticsService';
import { apiClient } from '#/core/network/clients';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { jsonObject } from '#/core/network/successReplies';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { validatePassword, validateUserIdentity } from '#/features/sign-in/signIn';
import { ADFSResponseData } from '#/models/account/replies';
import { appNavigator } from '#/navigation/appNavigator';
import { appBloc } from '../appBloc';
import { handleSessionExpiry } from './sessionExpiry';
import { signOut } from './signOut';
import { signInWithToken } from './singleSignOn';

const password = 'Zebra-7?';
const ticket = 't1cket';
const token = 't0ken';
const knownUrl = 'https://acme.teams.morvane.example';

let logLines: string[];

beforeEach(() => {
  logLines = [];
  const recordLine = (...line: unknown[]) => void logLines.push(line.join(' '));
  for (const level of ['log', 'info', 'warn', 'error', 'debug'] as const) {
    vi.spyOn(console, level).mockImplementation(recordLine);
  }
});
afterEach(() => vi.restoreAllMocks());

function expectNoSecrets(secrets: readonly string[]): void {
  const { plainStore } = preferences();
  const stored = plainStore.keys().map((key) => `${key}: ${plainStore.read(key)}`);
  for (const secret of secrets) {
    expect(stored.filter((entry) => entry.includes(secret))).toEqual([]);
    expect(logLines.filter((line) => line.includes(secret))).toEqual([]);
  }
}

it('signs in with a password without storing or logging it', async () => {
  const identity = { success: 1, auth_token: ticket, user_details: { user_login_type: '0' } };
  const rejection = { error: { message: 'Not now' } };
  const backend = new MemoryBackend({
    '/validateUserIdentity': jsonReply({ data: { validateUserIdentity: identity } }),
    '/validatePassword': jsonReply(
      { data: { validatePassword: { success: 1 } } },
      { cookies: [`a_t=${token}; Path=/`] },
    ),
    '/logout': jsonReply(rejection, { status: 500 }),
  });
  expect(await validateUserIdentity('ana@acme.example')).toMatchObject({ loginType: '0' });
  expect(await validatePassword(password)).toMatchObject({ success: 1 });
  await preferences().set('isLoggedIn', true);
  await expect(signOut()).rejects.toThrow();

  expect(backend.sentBodies.slice(0, 2)).toEqual([
    { variables: { user_input: 'ana@acme.example' } },
    { variables: { password: btoa(password) } },
  ]);
  expect(backend.requests[1]?.headers.a_t).toBe(ticket);
  expect(backend.requests[2]?.headers.Cookie).toBe(`a_t=${token}; Path=/`);
  expect(session().token).toBe(token);
  expectNoSecrets([password, btoa(password), ticket, token]);
});

it('treats an identity response without a user as a rejection', async () => {
  new MemoryBackend({ '/validateUserIdentity': jsonReply({ data: {} }) });
  expect(await validateUserIdentity('ana')).toMatchObject({ success: -1, loginType: '' });
});

it('opens the sign-in page once when the backend ends the session', async () => {
  const sessionEnded = {
    error_message_id: 'AUTH.token_error',
    error: { message: 'Sign in again' },
  };
  new MemoryBackend({ '/logout': jsonReply(sessionEnded, { status: 401 }) });
  await preferences().set('isLoggedIn', true);
  await preferences().set('app_cookie', [`a_t=${token}`]);
  await preferences().set('languageCode', 'de');
  const replaceAll = vi.spyOn(appNavigator(), 'replaceAll');
  const logEvent = vi.spyOn(analyticsService(), 'logEvent');
  handleSessionExpiry(appBloc());

  const call = () => apiClient().request('/logout', jsonObject(ADFSResponseData));
  const outcomes = await Promise.allSettled([call(), call(), call()]);
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected']);
  expect(replaceAll.mock.calls.map(String)).toEqual(['AppRouteInfo.login()']);
  expect(logEvent).toHaveBeenCalledTimes(2);
  expect(JSON.stringify(logEvent.mock.calls)).not.toContain(token);
  expect(preferences().get('isLoggedIn')).toBe(false);
  expect(preferences().get('languageCode')).toBe('de');
});

it('keeps the session after any other rejection', async () => {
  new MemoryBackend({ '/logout': jsonReply({ error_message_id: null }, { status: 401 }) });
  await preferences().set('isLoggedIn', true);
  await expect(signOut()).rejects.toMatchObject({ httpErrorCode: 401 });
  expect(preferences().get('isLoggedIn')).toBe(true);
});

it('sends no sign-out request without a session', async () => {
  const backend = new MemoryBackend({});
  expect(await signOut()).toBe(true);
  expect(backend.requests).toEqual([]);
});

it.each([
  ['a token', { baseURL: knownUrl, ssoToken: ticket, ssoURL: '' }],
  ['a URL', { baseURL: knownUrl, ssoToken: '', ssoURL: `${knownUrl}/justlogin-sso/${ticket}` }],
])('signs in with a link that contains %s', async (_, link) => {
  const signInReply = jsonReply({ success: 1, a_t: token }, { cookies: [`a_t=${token}`] });
  const backend = new MemoryBackend({
    '/mobile-saml-validate': signInReply,
    [ticket]: signInReply,
  });
  expect(await signInWithToken(link)).toBe(true);
  expect(backend.requests[0]?.url.origin).toBe(knownUrl);
  expect(session().token).toBe(token);
  expect(session().baseUrl.origin).toBe(knownUrl);
  expect(preferences().get('isLoggedIn')).toBe(true);
  expectNoSecrets([ticket, token]);
});

it.each([
  [
    'names an unknown backend',
    { baseURL: 'https://stranger.example', ssoToken: ticket, ssoURL: '' },
  ],
  [
    'names an unknown URL',
    { baseURL: knownUrl, ssoToken: '', ssoURL: 'https://stranger.example/x' },
  ],
  ['names no backend', { baseURL: '', ssoToken: ticket, ssoURL: '' }],
  ['is rejected', { baseURL: knownUrl, ssoToken: ticket, ssoURL: '' }],
])('keeps the backend URL after a link that %s', async (_, link) => {
  const backend = new MemoryBackend({ '/mobile-saml-validate': jsonReply({ success: 0 }) });
  const previousUrl = session().baseUrl;
  expect(await signInWithToken(link)).toBe(false);
  expect(session().baseUrl).toEqual(previousUrl);
  expect(preferences().get('isLoggedIn')).toBe(false);
  expect(backend.requests.every(({ url }) => url.origin === knownUrl)).toBe(true);
});
