import type { IncomingMessage, ServerResponse } from 'node:http';
import { answering, isServiceAddress } from './answering';
import type { Company } from './company/company';
import { listener } from './http/listener';
import { LocalCompany } from './local-company';
import { settingsFrom, welcome } from './settings';

/** Outlives an edit of the service: this module is then loaded anew, its company is not. */
interface Kept {
  served?: { readonly company: Company };
}

const settings = settingsFrom(process.env);
const local = new LocalCompany(settings);
const answer = listener(answering(local));

/** Answers what is the service's own, and leaves the app's files to Vite. */
export function serve(
  incoming: IncomingMessage,
  outgoing: ServerResponse,
  next: () => void,
  kept: Kept,
) {
  const { pathname } = new URL(incoming.url ?? '/', 'http://localhost');
  if (!isServiceAddress(incoming.method ?? 'GET', pathname)) {
    next();
    return;
  }
  if (kept.served !== local) {
    local.company = kept.served?.company ?? local.company;
    kept.served = local;
  }
  answer(incoming, outgoing);
}

export const greeting = () => welcome(settings.port, local);
