/*
 * Checks which URLs webPageUrl lets through and when it adds the session token. Each row gives a
 * page URL, the isAuth flag and the expected address, where undefined means rejected. The backend
 * address and the token cookie are stored first, because the expected results depend on them.
 */
import { beforeAll, expect, it } from 'vitest';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { webPageUrl } from './webPageUrl';

const ownUrl = 'https://acme.example/chef/home/catalog';
/**
 * Names the website in its query alone, so a check that searched the whole string instead of the
 * origin would wrongly accept it.
 */
const foreignUrl = 'https://stranger.example/chef/home/catalog?next=https://acme.example';

beforeAll(async () => {
  preferences.replace(memoryPreferences());
  await preferences().set('baseURL', 'https://acme.example/chef/');
  await preferences().set('app_cookie', ['a_t=t0ken; Path=/']);
});

it.each([
  [
    'adds the session token to URLs of the website',
    ownUrl,
    true,
    `${ownUrl}?webview=true&a_t=t0ken&lng=de`,
  ],
  ['opens the website without the session token unless it is requested', ownUrl, false, ownUrl],
  ['never sends the session token to another site', foreignUrl, true, foreignUrl],
  ['rejects uploaded files', 'https://acme.example/chef/media/download/gift.html', true, undefined],
  ['rejects scripts', 'javascript:alert(1)', true, undefined],
  ['rejects pages that are part of the URL', 'data:text/html,<p>Sign in', false, undefined],
])('%s', (_, webUrl, isAuth, loaded) => {
  expect(webPageUrl({ webUrl, isAuth, queryParams: { lng: 'de' } })?.href).toBe(loaded);
});
