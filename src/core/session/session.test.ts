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

describe('the token', () => {
  it.each([`https://acme.example:8443/${picture}`, `https://${host}/${picture}?size=2`])(
    'opens the picture %s',
    (address) => {
      expect(session.headersForPicture(new URL(address))).toEqual({ a_t: 't0ken', pltfm: '2' });
    },
  );

  it.each([
    ['on another host', `https://stranger.example/${picture}`],
    ['on another port', `https://acme.example/${picture}`],
    ['without https', `http://acme.example:8443/${picture}`],
    ['that only begins like ours', `https://acme.example.stranger.example:8443/${picture}`],
    ['with our host as its user', `https://acme.example:8443@stranger.example/${picture}`],
    ['that names the store in its query', `https://acme.example:8443/x?${picture}`],
  ])('does not go to an address %s', (_, address) => {
    expect(session.headersForPicture(new URL(address))).toEqual({});
  });

  it('opens pages of the website, whose own parameters stay', () => {
    const address = new URL('https://acme.example:8443/home?lng=de&webview=false&a_t=theirs');
    const page = session.signedInUrl(address, {
      a_t: 'forged',
      from: 'menu',
    });
    expect(page.href).toBe(
      'https://acme.example:8443/home?webview=false&a_t=t0ken&from=menu&lng=de',
    );
    const foreign = new URL('https://stranger.example/home?x=1');
    expect(session.signedInUrl(foreign)).toBe(foreign);
  });
});

it.each(['https://acme.example', 'https://acme.example/', 'https://acme.example/chef/'])(
  'finds backend and website below "/chef/" where "%s" is stored',
  async (stored) => {
    await preferences.set('baseURL', stored);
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
  ])('that names the backend "%s" is followed: %s', (address, isFollowed) => {
    expect(isKnownBackend(new URL(address))).toBe(isFollowed);
  });
});

describe('a session that the backend has ended', () => {
  const refusal = { errorId: 'auth.token_error', reply: {}, requestHeaders: {}, replyHeaders: {} };

  it('is told and forgotten once, however many calls were refused', async () => {
    const listener = vi.fn(() => expect(preferences.get('isLoggedIn')).toBe(true));
    session.onExpiry(listener);
    const { cookie } = session;
    await Promise.all([1, 2, 3].map(() => session.expire({ ...refusal, cookie })));
    expect(listener).toHaveBeenCalledTimes(1);
    expect(preferences.get('isLoggedIn')).toBe(false);
    expect(session.token).toBe('');
  });

  it('does not end the one that came after it', async () => {
    await session.expire({ ...refusal, cookie: 'a_t=old; Path=/' });
    expect(session.token).toBe('t0ken');
  });

  it.each([
    ['goes on with that', 'ana', true, 'newer'],
    ['stays out of the name of another user', 'ben', false, 't0ken'],
  ])('and has begun anew in another tab %s', async (_, user, isRenewed, token) => {
    const listener = vi.fn();
    session.onExpiry(listener);
    await preferences.set('user_id', 'ana');
    const stored: Record<string, unknown> = { app_cookie: ['a_t=newer'], user_id: user };
    vi.spyOn(preferences, 'readFromDevice').mockImplementation(async (key) => stored[key] as never);
    const { cookie } = session;
    const outcomes = [1, 2, 3].map(() => session.expire({ ...refusal, cookie }));
    expect(await Promise.all(outcomes)).toEqual([isRenewed, isRenewed, isRenewed]);
    expect(session.token).toBe(token);
    expect(listener).not.toHaveBeenCalled();
    expect(preferences.get('isLoggedIn')).toBe(true);
  });
});
