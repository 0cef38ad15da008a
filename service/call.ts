import { accounts } from './company/accounts';
import type { Company } from './company/company';
import type { Person } from './company/people/person';
import { sessionOver } from './http/refusal';
import type { LocalCompany } from './local-company';

export interface Call {
  readonly request: Request;
  readonly url: URL;
  /** The values of the variable parts of the path. */
  readonly parts: readonly string[];
  readonly local: LocalCompany;
  readonly company: Company;
}

export type Handler = (call: Call) => Response | Promise<Response>;

/**
 * Returns the session token. The app sends it as a header or cookie, web pages and images as part
 * of the URL.
 */
export function sessionToken({ request, url }: Call): string {
  const cookie = request.headers.get('cookie') ?? '';
  const fromCookie = /(?:^|;\s*)a_t=([^;]*)/i.exec(cookie)?.[1];
  return fromCookie ?? request.headers.get('a_t') ?? url.searchParams.get('a_t') ?? '';
}

export function signedInPerson(call: Call): Person {
  const person = accounts(call.company).signedIn(sessionToken(call));
  if (!person) throw sessionOver();
  return person;
}

/** Returns the full URL of a path below the backend's base URL. */
export const serviceAddress = (call: Call, path: string) => `${call.url.origin}/chef/${path}`;
