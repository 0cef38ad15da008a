/*
 * Signs in with a demo account in two requests and stores the resulting cookies. The first answer
 * holds a token that the second must send along as a header, so they can't run in parallel.
 */
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { toBase64 } from '#/platform/base64';

const person = 'maya.lindqvist@fernhill.example';

/** Signs in to the local backend, which only sends pictures to signed-in users. */
export async function openDemoSession(): Promise<void> {
  await preferences.open();
  const identity = await post('validateUserIdentity', { user_input: person });
  const ticket = identity.data.validateUserIdentity.auth_token;
  const password = toBase64(new TextEncoder().encode('teamwork'));
  const { reply } = await post('validatePassword', { password }, { a_t: ticket });
  await session().storeCookies(JSON.parse(reply.headers.get('x-app-set-cookie') ?? '[]'));
}

/**
 * Returns the parsed body's fields beside the raw reply, whose headers the sign-in reads
 * afterwards.
 */
async function post(name: string, variables: object, headers: Record<string, string> = {}) {
  const reply = await fetch(`/chef/api/public/${name}`, {
    method: 'POST',
    headers,
    body: JSON.stringify({ variables }),
  });
  return { reply, ...(await reply.json()) };
}
