import { accounts } from '../company/accounts';
import { people } from '../company/people/people';
import { ErrorReply } from '../http/error-reply';
import type { LocalBackend } from '../local-backend';
import type { Handler, RequestContext } from '../request-context';
import { examples } from './examples';

/** Functions with which end-to-end tests control the local backend. */
const controlActions: Record<string, (local: LocalBackend, body: never) => unknown> = {
  reset: (local) => local.reset(),
  session: ({ company }, email) => {
    const person = people(company).withEmail(email);
    if (!person) throw new ErrorReply(404, 'CONTROL-404', `Nobody here is ${email}`);
    return accounts(company).startSession(person);
  },
  'end-sessions': ({ company }) => accounts(company).endAllSessions(),
  troubles: (local, faults) => local.faultInjector.replace(faults),
  configuration: (local, changes) => {
    local.configuration = changes;
  },
  received: (local) => local.received,
  rest: (local) => local.faultInjector.finishDelays(),
  examples: ({ company }) => examples(company),
};

const LOCAL_HOSTS = ['localhost', '127.0.0.1', '[::1]'];

/**
 * Control requests can act as any user. Therefore, only tests on this machine and the app's own
 * pages may send them. Other websites in the same browser can send them too, but can't hide their
 * origin.
 */
function isControlAllowed({ request, url, backend }: RequestContext): boolean {
  const { host = 'localhost' } = backend.settings;
  const isHere = [host, url.hostname].every((name) => LOCAL_HOSTS.includes(name));
  return isHere && (request.headers.get('origin') ?? url.origin) === url.origin;
}

export const control: Handler = async (context) => {
  const { request, parts, backend } = context;
  const carryOut = isControlAllowed(context) && controlActions[parts[0] ?? ''];
  if (!carryOut)
    throw new ErrorReply(404, 'CONTROL-404', `Known are: ${Object.keys(controlActions)}`);
  const body = request.method === 'GET' ? '' : await request.text();
  return Response.json(
    (await carryOut(backend, (body ? JSON.parse(body) : undefined) as never)) ?? null,
  );
};
