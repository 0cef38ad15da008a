import { AppEnvironment } from '#/core/config/environment';
import { singleton } from '#/core/locator/services';
import type { AppPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { addQuery, joinUrl, parseUrl } from '#/core/urls/url';
import { isBackendUrl, isKnownBackend, isWebsitePage } from './backendUrls';

/** Details of the response that has ended a session, for the log. */
interface SessionExpiry {
  readonly errorId: string;
  readonly reply: Readonly<Record<string, unknown>>;
  /** The session cookie of the rejected request. */
  readonly cookie: string | undefined;
  readonly requestHeaders: Readonly<Record<string, string>>;
  readonly replyHeaders: Readonly<Record<string, string>>;
}

const sessionCookie = /^\s*a_t\s*=\s*([^;]*)/i;
const mediaStore = /\/chef\/media\/download\//;

/**
 * Decides whether a URL belongs to the backend, and provides the session token. All other code gets
 * the token from here.
 */
export class Session {
  readonly #listeners = new Set<(expiry: SessionExpiry) => void>();
  /** Maps an expired session cookie to the newer one of the same user. */
  readonly #renewed = new Map<string, string>();

  constructor(private readonly preferences: AppPreferences) {}

  /**
   * The URL of the backend and the company's website, which always ends in "/chef/". The stored URL
   * may consist of the host only, and older versions may have stored an empty string.
   */
  get baseUrl(): URL {
    const storedUrl = parseUrl(this.preferences.get('baseURL'));
    return joinUrl(storedUrl ?? new URL(AppEnvironment.webAppBaseUrl()), '/chef/');
  }

  get cookies(): readonly string[] {
    return this.preferences.get('app_cookie');
  }

  /** If there are several session cookies, the last one is valid. */
  get cookie(): string | undefined {
    return this.cookies.at(-1);
  }

  get token(): string {
    return sessionCookie.exec(this.cookie ?? '')?.[1]?.trim() ?? '';
  }

  isBackendUrl(url: URL): boolean {
    return isBackendUrl(url, this.baseUrl);
  }

  /**
   * Whether a URL belongs to the backend of any company. Links may contain the host of the company
   * although the user has signed in on the common host, or the other way around. The token may only
   * be sent if `isBackendUrl` is true.
   */
  isAnyBackendUrl(url: URL): boolean {
    return this.isBackendUrl(url) || isKnownBackend(url);
  }

  /** Returns the headers that are needed to load a file of the backend. Other URLs get none. */
  headersFor(url: URL): Readonly<Record<string, string>> {
    return this.isBackendUrl(url) ? { a_t: this.token, pltfm: '2' } : {};
  }

  /**
   * Returns the headers for a picture. Only pictures in the backend's media store need the session.
   */
  headersForPicture(url: URL): Readonly<Record<string, string>> {
    return mediaStore.test(url.pathname) ? this.headersFor(url) : {};
  }

  /**
   * Returns the URL that opens a page of the company's website with the session. Other URLs are
   * returned unchanged.
   */
  signedInUrl(url: URL, parameters: Readonly<Record<string, string>> = {}): URL {
    if (!this.isBackendUrl(url) || !isWebsitePage(url)) return url;
    const page = new URL(url);
    // A link must not open the page with somebody else's session.
    page.searchParams.delete('a_t');
    const fixedParameters = { webview: 'true', ...(this.token && { a_t: this.token }) };
    return addQuery(page, { ...fixedParameters, ...parameters, ...fixedParameters });
  }

  async storeCookies(cookies: readonly string[]): Promise<void> {
    const sessionCookies = new Set(cookies.filter((cookie) => sessionCookie.test(cookie)));
    if (sessionCookies.size > 0) await this.preferences.set('app_cookie', [...sessionCookies]);
  }

  /** Calls the listener when the backend has ended the session, just before it is deleted. */
  onExpiry(listener: (expiry: SessionExpiry) => void): () => void {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  }

  /**
   * Ends the session of a rejected request. If several requests fail at the same time, it ends only
   * once. A response to a request of an older session has no effect.
   * Another tab may have started a new session in the meantime. If it belongs to the same user,
   * this tab continues with it. Otherwise, the new session stays, and this tab doesn't use it.
   * @returns whether the request can be sent again with a newer session
   */
  async expire(expiry: SessionExpiry): Promise<boolean> {
    const [cookies, userId] = await Promise.all([
      this.preferences.readFromDevice('app_cookie'),
      this.preferences.readFromDevice('user_id'),
    ]);
    const { cookie } = this;
    if (cookie && this.#renewed.get(expiry.cookie ?? '') === cookie) return true;
    const isSignedOut = !this.preferences.get('isLoggedIn') && !cookie;
    if (isSignedOut || expiry.cookie !== cookie) return false;
    const newerCookie = cookies.at(-1);
    if (newerCookie && newerCookie !== cookie) {
      // Don't send a request of one user in the session of another. A tab that started during the
      // sign-in has no cookie and no user yet.
      if (cookie && (!userId || userId !== this.preferences.get('user_id'))) return false;
      this.#renewed.set(cookie ?? '', newerCookie);
      await this.preferences.set('app_cookie', cookies);
      return true;
    }
    for (const listener of this.#listeners) listener(expiry);
    await this.preferences.clearSession();
    return false;
  }
}

export const session = singleton(() => new Session(preferences()));
