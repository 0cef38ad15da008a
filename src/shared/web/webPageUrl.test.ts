import { beforeAll, expect, it } from 'vitest';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { webPageUrl } from './webPageUrl';

const own = 'https://acme.example/chef/home/catalog';
const foreign = 'https://stranger.example/chef/home/catalog?next=https://acme.example';

beforeAll(async () => {
  preferences.replace(memoryPreferences());
  await preferences().set('baseURL', 'https://acme.example/chef/');
  await preferences().set('app_cookie', ['a_t=t0ken; Path=/']);
});

it.each([
  [
    'adds the session token to URLs of the website',
    own,
    true,
    `${own}?webview=true&a_t=t0ken&lng=de`,
  ],
  ['opens the website without the session token unless it is requested', own, false, own],
  ['never sends the session token to another site', foreign, true, foreign],
  ['rejects uploaded files', 'https://acme.example/chef/media/download/gift.html', true, undefined],
  ['rejects scripts', 'javascript:alert(1)', true, undefined],
  ['rejects pages that are part of the URL', 'data:text/html,<p>Sign in', false, undefined],
])('%s', (_, webUrl, isAuth, loaded) => {
  expect(webPageUrl({ webUrl, isAuth, queryParams: { lng: 'de' } })?.href).toBe(loaded);
});
