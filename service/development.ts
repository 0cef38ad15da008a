import type { IncomingMessage, ServerResponse } from 'node:http';
import { answering, isServiceAddress } from './answering';
import type { Company } from './company/company';
import { listener } from './http/listener';
import { LocalCompany } from './local-company';
import { settingsFrom, welcome } from './settings';

/** Data that survives the reload of this module after an edit, including the sample company. */
interface Kept {
  served?: { readonly company: Company };
}

const settings = settingsFrom(process.env);
const local = new LocalCompany(settings);
const answer = listener(answering(local));

/** Handles requests to the backend. Vite handles all others. */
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
