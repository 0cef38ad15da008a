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
  ['signs in on the website', own, true, `${own}?webview=true&a_t=t0ken&lng=de`],
  ['opens the website as it is without a request for more', own, false, own],
  ['tells a stranger nothing, whatever the link claims', foreign, true, foreign],
  ['opens no upload', 'https://acme.example/chef/media/download/gift.html', true, undefined],
  ['runs no script', 'javascript:alert(1)', true, undefined],
  ['shows no page that a link brings along', 'data:text/html,<p>Sign in', false, undefined],
])('%s', (_, webUrl, isAuth, loaded) => {
  expect(webPageUrl({ webUrl, isAuth, queryParams: { lng: 'de' } })?.href).toBe(loaded);
});
