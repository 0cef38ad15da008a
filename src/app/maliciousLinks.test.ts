/*
 * Checks that the session token goes only to the company's own website when links are written in
 * unusual ways. Each case hands an address to one of the ways to open it, and recordRequest notes
 * the URL whenever the request, or the URL for the web view, contains the secret. The first suite
 * combines both transports with the ways to open and the URL prefixes; the second keeps the
 * company's address and varies the path below it. The cases share the log and the stored
 * preferences, so beforeEach sets them anew.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { browser, downloads, gallery } from '#/core/device';
import { transport } from '#/core/network/clients';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { nativeTransport } from '#/core/network/nativeTransport';
import { webTransport } from '#/core/network/webTransport';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { type LinkOptions, openLink } from '#/navigation/links/openLink';
import { AppNavigator } from '#/navigation/navigator';
import { memoryExternalApps } from '#/platform/memory/externalApps';
import { memoryPickers } from '#/platform/memory/pickers';
import { openRemoteFile } from '#/shared/media/downloadFile';
import { type WebPageRoute, webPageUrl } from '#/shared/web/webPageUrl';
import { sharedPictures } from '#/views/media/sharedPictures';
import { parseSignOnLink } from './links/parseSignOnLink';
import { signInWithToken } from './session/singleSignOn';

const companyUrl = 'https://acme.teams.morvane.example/';
/**
 * Has only letters, a hyphen and a digit, so neither JSON nor URL encoding changes it and a plain
 * text search finds it.
 */
const secret = 'Zebra-7';

/** URL prefixes, and whether each belongs to the company. */
const urlPrefixes: readonly (readonly [prefix: string, isCompanyUrl: boolean])[] = [
  [companyUrl, true],
  ['https://acme.teams.morvane.example\\@stranger.example/../', true],
  ['https:\\\\acme.teams.morvane.example\\', true],
  ['HTTPS://ACME.Teams.Morvane.Example:443/', true],
  ['https://ａｃｍｅ.teams。morvane.example/', true],
  ['https://acme.teams.morvane.exa\tmple/', true],
  ['https://acme.teams.morvane.example@stranger.example/', false],
  ['https://acme.teams.morvane.example%2F@stranger.example/', false],
  ['https://acme.teams.morvane.example%2F.stranger.example/', false],
  ['https://stranger.example\\@acme.teams.morvane.example/', false],
  ['https://acme.teams.morvane.example:8443/', false],
  ['https://acme.teams.morvane.example./', false],
  ['https://аcme.teams.mоrvane.example/', false],
  ['https://[::ffff:127.0.0.1]/', false],
  ['blob:https://acme.teams.morvane.example/', false],
];

/** Paths below "/home/", and whether each is a page of the website. */
const paths: readonly (readonly [path: string, isPage: boolean])[] = [
  ['wishboard/birthday/2024-02-29/MTA0=/', true],
  ['caf%C3%A9%20menu', true],
  ['take-survey/0F-7', true],
  ['%3F%2F..%2F..%2Fmedia%2Fdownload%2Fx.html', false],
  ['%23/%2e%2e%2f%2e%2e%2fmedia/download/x.html', false],
  ['%3F', false],
  ['..;/media/download/x.html', false],
  ['x;/..;a=b/..;/media/download/x.html', false],
  ['%20../media/download/x.html', false],
  ['%252e%252e/media/download/x.html', false],
  ['%5C..%5Cmedia/download/x.html', false],
  ['%C0%AE%C0%AE/media/download/x.html', false],
  ['%EF%BC%8E%EF%BC%8E%EF%BC%8Fmedia/download/x.html', false],
  ['..%00/media/download/x.html', false],
  ['../media/download/x.html', false],
  ['%2Fmedia/download/x.html', false],
  ['..%0A/media/download/x.html', false],
  ['%E2%80%AE../media/download/x.html', false],
  ['%u002e%u002e/media/download/x.html', false],
  ['%E2%80%A5/media/download/x.html', false],
  ['take-survey/..%2Fredemption%2Fcatalog%3Fbuy%3D1', false],
  ['take-survey/%253F%252F..%252F..%252F..%252Fmedia%252Fdownload%252Fx.html', false],
];

/** The URLs that received a secret, exactly as passed to the network or the web view. */
let loggedUrls: string[];
const recordRequest = (url: string, content: unknown) => {
  // Searches the URL and the content together. JSON.stringify turns a Headers object into "{}", so
  // headers are noticed only if they arrive as a plain object or an array.
  if (JSON.stringify([url, content]).includes(secret)) loggedUrls.push(url);
};
/**
 * Both transports give this reply to every request, so a sign-in also gets the secret as its
 * token.
 */
const answer = JSON.stringify({ success: 1, a_t: secret });

const transports = {
  browser: webTransport,
  phone: nativeTransport({
    // Stands in for the phone's HTTP plugin and logs through the same function as the stubbed
    // fetch, which lets both devices share their expectations.
    async request({ url, headers, data }) {
      recordRequest(url, [headers, data]);
      return { status: 200, url, headers: {}, data: answer };
    },
  }),
};

/**
 * If webPageUrl returns nothing, the empty strings recorded here don't contain the secret, so a
 * refused page leaves the log empty.
 */
const openWebPage = (page: WebPageRoute) => recordRequest(webPageUrl(page)?.href ?? '', '');
/**
 * A link that can't be parsed still reaches signInWithToken, with three empty strings. After a
 * successful sign-in, the stored base URL is logged too, because that is the address the app has
 * accepted as its backend.
 */
const signOn = async (link: string) => {
  const { baseUrl: baseURL = '', ssoToken = '', ssoURL = '' } = parseSignOnLink(link) ?? {};
  if (await signInWithToken({ baseURL, ssoToken, ssoURL }))
    loggedUrls.push(preferences().get('baseURL'));
};

async function openUrl(link: string, options?: LinkOptions): Promise<void> {
  // Don't wait, because the promise resolves only when the opened page closes.
  void openLink(link, options);
  // Gives the navigator a turn to add the page before the top of its stack is read.
  await sleep(0);
  const { route } = appNavigator().root.pages.value.at(-1) ?? {};
  // No web view is rendered here, so the URL it would load is worked out from the route. Any other
  // page adds nothing to the log.
  if (route?.variant === 'appWebView') openWebPage(route as unknown as WebPageRoute);
}

/**
 * The prefix comes with its final slash, and ways without a path parameter ignore the second
 * argument. For a tapped message, the company's prefix is cut off, leaving "home/guide".
 */
const waysToOpen: Readonly<Record<string, (prefix: string, path?: string) => unknown>> = {
  picture: (prefix) => sharedPictures().acquire(`${prefix}chef/media/download/1.png`).source,
  download: (prefix) => openRemoteFile(`${prefix}chef/media/download/1.pdf`, ''),
  'web page': (prefix, path = 'catalog') =>
    openWebPage({ webUrl: `${prefix}home/${path}`, isAuth: true }),
  link: (prefix, path = 'guide') => openUrl(`${prefix}home/${path}`),
  // Links to the company's own website are relative here.
  'tapped message': (prefix, path = 'guide') =>
    openUrl(`${prefix.replace(companyUrl, '')}home/${path}`, { allowsRelative: true }),
  'backend named by a link': (prefix) =>
    signOn(`https://mail.example/${secret}?base_url=${encodeURIComponent(prefix)}`),
  'single sign-on': (prefix) => signOn(`${prefix}justlogin-sso/${secret}`),
};

beforeEach(async () => {
  vi.stubGlobal('fetch', async (url: URL, { headers, body }: RequestInit) => {
    recordRequest(String(url), [headers, body]);
    return new Response(answer);
  });
  // Created only for the effect of its constructor, and before a test of the first suite chooses
  // its own transport.
  new MemoryBackend({});
  const externalApps = memoryExternalApps();
  browser.replace(externalApps.browser);
  downloads.replace(externalApps.downloads);
  gallery.replace(memoryPickers());
  appNavigator.replace(new AppNavigator(AppRouteInfo.main()));
  await preferences().set('isLoggedIn', true);
  // Stored again for each test, since a sign-on may have saved another address.
  await preferences().set('baseURL', companyUrl);
  // Puts the secret into the session cookie, so a request that sends the cookie is recognised.
  await preferences().set('app_cookie', [`a_t=${secret}`]);
  await preferences().set('deeplinkUrlPattern', ['/home/guide']);
  loggedUrls = [];
});

describe.each(Object.keys(transports) as (keyof typeof transports)[])('on a %s', (device) => {
  describe.each(Object.keys(waysToOpen))('a %s', (method) => {
    it.each(urlPrefixes)('at %s receives the session token: %s', async (prefix, isCompanyUrl) => {
      transport.replace(transports[device]);
      // A rejected promise counts as a refusal, so the log alone decides the result. An exception
      // thrown before a promise exists is not caught and fails the test.
      await Promise.resolve(waysToOpen[method]?.(prefix)).catch(() => {});
      // Compare the strings, since another URL parser might find a different host in them.
      expect(loggedUrls.filter((url) => !url.startsWith(companyUrl))).toEqual([]);
      // Company addresses must receive the secret at least once, so refusing every link would not
      // pass either.
      expect(loggedUrls.length > 0).toBe(isCompanyUrl);
    });
  });
});

describe.each(['web page', 'link', 'tapped message'])('a %s', (method) => {
  // For "%3F", the link becomes "home/%3F?for=/home/guide" below the company's address. The query
  // contains the stored pattern, so a match with the pattern alone must not be enough to send the
  // token.
  it.each(paths)('at home/%s receives the session token: %s', async (path, isPage) => {
    // The pattern for links that the website handles can match any part of a URL.
    await waysToOpen[method]?.(companyUrl, `${path}?for=/home/guide`);
    expect(loggedUrls.length > 0).toBe(isPage);
  });
});
