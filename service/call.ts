import { accounts } from './company/accounts';
import type { Company } from './company/company';
import type { Person } from './company/people/person';
import { sessionOver } from './http/refusal';
import type { LocalCompany } from './local-company';

/** A request on its way to the handler of its address. */
export interface Call {
  readonly request: Request;
  readonly url: URL;
  /** What the variable parts of the address hold, in their order. */
  readonly parts: readonly string[];
  readonly local: LocalCompany;
  readonly company: Company;
}

export type Handler = (call: Call) => Response | Promise<Response>;

/** The session token, which pages and pictures send in other places than the app's calls do. */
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

/** The full address of something under the service's own base address. */
export const serviceAddress = (call: Call, path: string) => `${call.url.origin}/chef/${path}`;
