import type { Call, Handler } from '../call';
import { accounts } from '../company/accounts';
import { people } from '../company/people/people';
import { Refusal } from '../http/refusal';
import type { LocalCompany } from '../local-company';
import { examples } from './examples';

/** Functions with which end-to-end tests control the local backend. */
const controls: Record<string, (local: LocalCompany, body: never) => unknown> = {
  reset: (local) => local.reset(),
  session: ({ company }, email) => {
    const person = people(company).withEmail(email);
    if (!person) throw new Refusal(404, 'CONTROL-404', `Nobody here is ${email}`);
    return accounts(company).startSession(person);
  },
  'end-sessions': ({ company }) => accounts(company).endAllSessions(),
  troubles: (local, troubles) => local.badDays.replace(troubles),
  configuration: (local, changes) => {
    local.configuration = changes;
  },
  received: (local) => local.received,
  rest: (local) => local.badDays.rest(),
  examples: ({ company }) => examples(company),
};

const thisMachine = ['localhost', '127.0.0.1', '[::1]'];

/**
 * Control requests can act as any user. Therefore, only tests on this machine and the app's own
 * pages may send them. Other websites in the same browser can send them too, but can't hide their
 * origin.
 */
function mayDirect({ request, url, local }: Call): boolean {
  const { host = 'localhost' } = local.settings;
  const isHere = [host, url.hostname].every((name) => thisMachine.includes(name));
  return isHere && (request.headers.get('origin') ?? url.origin) === url.origin;
}

export const control: Handler = async (call) => {
  const { request, parts, local } = call;
  const carryOut = mayDirect(call) && controls[parts[0] ?? ''];
  if (!carryOut) throw new Refusal(404, 'CONTROL-404', `Known are: ${Object.keys(controls)}`);
  const body = request.method === 'GET' ? '' : await request.text();
  return Response.json(
    (await carryOut(local, (body ? JSON.parse(body) : undefined) as never)) ?? null,
  );
};
