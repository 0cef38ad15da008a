import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Company } from './company/company';
import { createListener } from './http/listener';
import { LocalBackend } from './local-backend';
import { createRequestHandler, isBackendPath } from './request-handler';
import { readSettings, startUpMessage } from './settings';

/** Data that survives the reload of this module after an edit, including the sample company. */
interface PersistentState {
  servedBackend?: { readonly company: Company };
}

const settings = readSettings(process.env);
const backend = new LocalBackend(settings);
const handleRequest = createListener(createRequestHandler(backend));

/** Handles requests to the backend. Vite handles all others. */
export function serve(
  incoming: IncomingMessage,
  outgoing: ServerResponse,
  callNext: () => void,
  persistentState: PersistentState,
) {
  const { pathname } = new URL(incoming.url ?? '/', 'http://localhost');
  if (!isBackendPath(incoming.method ?? 'GET', pathname)) {
    callNext();
    return;
  }
  if (persistentState.servedBackend !== backend) {
    backend.company = persistentState.servedBackend?.company ?? backend.company;
    persistentState.servedBackend = backend;
  }
  handleRequest(incoming, outgoing);
}

export const getGreeting = () => startUpMessage(settings.port, backend);
