import { beforeEach, describe, expect, it, vi } from 'vitest';
import { AppEnvironment } from '#/core/config/environment';
import { type AppPreferences, memoryPreferences } from '#/core/preferences/appPreferences';
import { isKnownBackend } from './backendUrls';
import { Session } from './session';

const host = new URL(AppEnvironment.webAppBaseUrl()).host;
const picture = 'chef/media/download/12.png';

let preferences: AppPreferences;
let session: Session;

beforeEach(async () => {
  preferences = memoryPreferences();
  session = new Session(preferences);
  await preferences.set('baseURL', 'https://acme.example:8443/chef/');
  await preferences.set('isLoggedIn', true);
  await preferences.set('app_cookie', ['a_t=old; Path=/', 'a_t=t0ken; Path=/; HttpOnly']);
});

describe('the session token', () => {
  it.each([`https://acme.example:8443/${picture}`, `https://${host}/${picture}?size=2`])(
    'is sent for the picture %s',
    (url) => {
      expect(session.headersForPicture(new URL(url))).toEqual({ a_t: 't0ken', pltfm: '2' });
    },
  );

  it.each([
    ['on another host', `https://stranger.example/${picture}`],
    ['on another port', `https://acme.example/${picture}`],
    ['without https', `http://acme.example:8443/${picture}`],
    [
      'with a host that only begins like the backend’s',
      `https://acme.example.stranger.example:8443/${picture}`,
    ],
    [
      'with the backend’s host as its user name',
      `https://acme.example:8443@stranger.example/${picture}`,
    ],
    ['with the path of the media store in its query', `https://acme.example:8443/x?${picture}`],
  ])('is not sent to a URL %s', (_, url) => {
    expect(session.headersForPicture(new URL(url))).toEqual({});
  });

  it('is added to the URL of a website page, which keeps its other parameters', () => {
    const url = new URL('https://acme.example:8443/home?lng=de&webview=false&a_t=theirs');
    const page = session.signedInUrl(url, {
      a_t: 'forged',
      from: 'menu',
    });
    expect(page.href).toBe(
      'https://acme.example:8443/home?webview=false&a_t=t0ken&from=menu&lng=de',
    );
    const foreignUrl = new URL('https://stranger.example/home?x=1');
    expect(session.signedInUrl(foreignUrl)).toBe(foreignUrl);
  });
});

it.each(['https://acme.example', 'https://acme.example/', 'https://acme.example/chef/'])(
  'uses the path "/chef/" if the stored URL is "%s"',
  async (storedValues) => {
    await preferences.set('baseURL', storedValues);
    expect(session.baseUrl.href).toBe('https://acme.example/chef/');
  },
);

describe('a link', () => {
  it.each([
    [`https://${host}`, true],
    [`https://acme.${host}/chef/`, true],
    [`http://${host}`, false],
    [`https://${host}.stranger.example`, false],
    [`https://stranger${host}`, false],
    ['https://stranger.example', false],
    ['javascript:alert(1)', false],
  ])('can choose the backend "%s": %s', (url, isAllowed) => {
    expect(isKnownBackend(new URL(url))).toBe(isAllowed);
  });
});

describe('a session that has expired', () => {
  const rejection = {
    errorId: 'auth.token_error',
    reply: {},
    requestHeaders: {},
    replyHeaders: {},
  };

  it('is reported and deleted only once if several requests fail', async () => {
    const listener = vi.fn(() => expect(preferences.get('isLoggedIn')).toBe(true));
    session.onExpiry(listener);
    const { cookie } = session;
    await Promise.all([1, 2, 3].map(() => session.expire({ ...rejection, cookie })));
    expect(listener).toHaveBeenCalledTimes(1);
    expect(preferences.get('isLoggedIn')).toBe(false);
    expect(session.token).toBe('');
  });

  it('does not end a newer session', async () => {
    await session.expire({ ...rejection, cookie: 'a_t=old; Path=/' });
    expect(session.token).toBe('t0ken');
  });

  it.each([
    ['is replaced by a newer one of the same user', 'ana', 'ana', true, 'newer'],
    ['is not replaced by one of another user', 'ana', 'ben', false, 't0ken'],
    ['is replaced if this tab started during the sign-in', '', 'ana', true, 'newer'],
  ])('%s in another tab', async (_, ownUser, user, isRenewed, token) => {
    const listener = vi.fn();
    session.onExpiry(listener);
    if (ownUser) await preferences.set('user_id', ownUser);
    else await preferences.remove('app_cookie');
    const storedValues: Record<string, unknown> = { app_cookie: ['a_t=newer'], user_id: user };
    vi.spyOn(preferences, 'readFromDevice').mockImplementation(
      async (key) => storedValues[key] as never,
    );
    const { cookie } = session;
    const outcomes = [1, 2, 3].map(() => session.expire({ ...rejection, cookie }));
    expect(await Promise.all(outcomes)).toEqual([isRenewed, isRenewed, isRenewed]);
    expect(session.token).toBe(token);
    expect(listener).not.toHaveBeenCalled();
    expect(preferences.get('isLoggedIn')).toBe(true);
  });
});
