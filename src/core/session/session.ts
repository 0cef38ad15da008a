import { AppEnvironment } from '#/core/config/environment';
import { singleton } from '#/core/locator/services';
import type { AppPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { addQuery, joinUrl, parseUrl } from '#/core/urls/url';
import { isBackendUrl, isKnownBackend, isWebsitePage } from './backendUrls';

/** The backend's refusal that ended a session, for the record. */
interface SessionExpiry {
  readonly errorId: string;
  readonly reply: Readonly<Record<string, unknown>>;
  /** The session that the refused request was sent with. */
  readonly cookie: string | undefined;
  readonly requestHeaders: Readonly<Record<string, string>>;
  readonly replyHeaders: Readonly<Record<string, string>>;
}

const sessionCookie = /^\s*a_t\s*=\s*([^;]*)/i;
const mediaStore = /\/chef\/media\/download\//;

/**
 * Answers two questions for the whole app: is this address the service's own, and what is the session's
 * token. Nothing else hands the token out.
 */
export class Session {
  readonly #listeners = new Set<(expiry: SessionExpiry) => void>();
  /** The newer session of the same user, by the cookie of the one that had ended. */
  readonly #renewed = new Map<string, string>();

  constructor(private readonly preferences: AppPreferences) {}

  /**
   * The backend and the company's website stand below "/chef/". What is stored may be the bare host that
   * a sign-in on the web has named, and older versions could store nothing at all.
   */
  get baseUrl(): URL {
    const stored = parseUrl(this.preferences.get('baseURL'));
    return joinUrl(stored ?? new URL(AppEnvironment.webAppBaseUrl()), '/chef/');
  }

  /** The session cookies as the backend sent them, their attributes included. */
  get cookies(): readonly string[] {
    return this.preferences.get('app_cookie');
  }

  /** Of several, the last one counts. */
  get cookie(): string | undefined {
    return this.cookies.at(-1);
  }

  get token(): string {
    return sessionCookie.exec(this.cookie ?? '')?.[1]?.trim() ?? '';
  }

  isBackendUrl(address: URL): boolean {
    return isBackendUrl(address, this.baseUrl);
  }

  /**
   * Whether an address is anywhere on the service. Who has signed in at its common address gets links that
   * name their company's, and the other way round. Only where `isBackendUrl` agrees may the token go there.
   */
  isServiceUrl(address: URL): boolean {
    return this.isBackendUrl(address) || isKnownBackend(address);
  }

  /** The headers that open one of the service's files, and none for any other address. */
  headersFor(address: URL): Readonly<Record<string, string>> {
    return this.isBackendUrl(address) ? { a_t: this.token, pltfm: '2' } : {};
  }

  /** Pictures need the session only where they come out of the service's media store. */
  headersForPicture(address: URL): Readonly<Record<string, string>> {
    return mediaStore.test(address.pathname) ? this.headersFor(address) : {};
  }

  /** A page of the service's website as it opens signed in. Any other address stays as it is. */
  signedInUrl(address: URL, parameters: Readonly<Record<string, string>> = {}): URL {
    if (!this.isBackendUrl(address) || !isWebsitePage(address)) return address;
    const page = new URL(address);
    // The author of an address must not choose in whose name the page opens.
    page.searchParams.delete('a_t');
    const fixed = { webview: 'true', ...(this.token && { a_t: this.token }) };
    return addQuery(page, { ...fixed, ...parameters, ...fixed });
  }

  /** Keeps the session out of a reply's cookies. A reply that brings none leaves it as it is. */
  async storeCookies(cookies: readonly string[]): Promise<void> {
    const received = new Set(cookies.filter((cookie) => sessionCookie.test(cookie)));
    if (received.size > 0) await this.preferences.set('app_cookie', [...received]);
  }

  /** Calls the listener when the backend has ended the session, just before it is forgotten. */
  onExpiry(listener: (expiry: SessionExpiry) => void): () => void {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  }

  /**
   * Ends the session that a refused request was sent with. Calls that fail side by side end it once,
   * and a late refusal of an earlier session does not touch the present one. Another tab may have signed the
   * user out before, while this one stayed open for a draft: it still has the session's cookie. If somebody
   * has signed in there since, that session stays.
   * @returns whether the same user has a newer session by now, with which the request can be sent again
   */
  async expire(expiry: SessionExpiry): Promise<boolean> {
    const [cookies, userId] = await Promise.all([
      this.preferences.readFromDevice('app_cookie'),
      this.preferences.readFromDevice('user_id'),
    ]);
    const { cookie } = this;
    if (cookie && this.#renewed.get(expiry.cookie ?? '') === cookie) return true;
    const isOutside = !this.preferences.get('isLoggedIn') && !cookie;
    if (isOutside || expiry.cookie !== cookie) return false;
    const newer = cookies.at(-1);
    if (cookie && newer && newer !== cookie) {
      // What one user has written is not sent in the name of another.
      if (!userId || userId !== this.preferences.get('user_id')) return false;
      this.#renewed.set(cookie, newer);
      await this.preferences.set('app_cookie', cookies);
      return true;
    }
    for (const listener of this.#listeners) listener(expiry);
    await this.preferences.clearSession();
    return false;
  }
}

export const session = singleton(() => new Session(preferences()));
