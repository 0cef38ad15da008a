import type { Call, Handler } from '../call';
import { accounts } from '../company/accounts';
import { people } from '../company/people/people';
import { Refusal } from '../http/refusal';
import type { LocalCompany } from '../local-company';
import { examples } from './examples';

/** How journeys direct the company: what they can do to it, and what they can ask it. */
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
 * These calls can act for anybody in the company: so only tests on this machine and the app's own pages may
 * make them. Any other page that is open in a browser can post here, too, but not hide its origin.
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
