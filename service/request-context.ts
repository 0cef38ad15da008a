import { accounts } from './company/accounts';
import type { Company } from './company/company';
import type { Person } from './company/people/person';
import { sessionExpiredReply } from './http/error-reply';
import type { LocalBackend } from './local-backend';

export interface RequestContext {
  readonly request: Request;
  readonly url: URL;
  /** The values of the variable parts of the path. */
  readonly parts: readonly string[];
  readonly backend: LocalBackend;
  readonly company: Company;
}

export type Handler = (context: RequestContext) => Response | Promise<Response>;

/**
 * Returns the session token. The app sends it as a header or cookie, web pages and images as part
 * of the URL.
 */
export function sessionToken({ request, url }: RequestContext): string {
  const cookie = request.headers.get('cookie') ?? '';
  const fromCookie = /(?:^|;\s*)a_t=([^;]*)/i.exec(cookie)?.[1];
  return fromCookie ?? request.headers.get('a_t') ?? url.searchParams.get('a_t') ?? '';
}

export function signedInPerson(context: RequestContext): Person {
  const person = accounts(context.company).signedIn(sessionToken(context));
  if (!person) throw sessionExpiredReply();
  return person;
}

/** Returns the full URL of a path below the backend's base URL. */
export const serviceUrl = (context: RequestContext, path: string) =>
  `${context.url.origin}/chef/${path}`;
