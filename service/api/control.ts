/*
 * Lets tests steer and question the local company over HTTP. The first part of the path picks an
 * entry of the table, which gets the parsed body as its argument, and its result goes back as
 * JSON.
 */
import type { Handler } from '../call';
import { accounts } from '../company/accounts';
import { Refusal } from '../http/refusal';
import type { LocalCompany } from '../local-company';

/** How journeys direct the company: what they can do to it, and what they can ask it. */
const controls: Record<string, (local: LocalCompany, body: never) => unknown> = {
  reset: (local) => local.reset(),
  'end-sessions': ({ company }) => accounts(company).endAllSessions(),
  troubles: (local, troubles) => local.badDays.replace(troubles),
  'web-sign-in': (local, isOn) => {
    local.webSignIn = isOn;
  },
  configuration: (local, changes) => {
    local.configuration = changes;
  },
  received: (local) => local.received,
};

export const control: Handler = async ({ request, parts, local }) => {
  const carryOut = controls[parts[0] ?? ''];
  if (!carryOut) throw new Refusal(404, 'CONTROL-404', `Known are: ${Object.keys(controls)}`);
  // An empty body becomes `undefined` for the entry, because `JSON.parse` would throw on an empty
  // text.
  const body = request.method === 'GET' ? '' : await request.text();
  // Entries that return nothing are answered with `null`, as `undefined` has no JSON form.
  return Response.json(carryOut(local, (body ? JSON.parse(body) : undefined) as never) ?? null);
};
