/*
 * Replaces device services of the app with versions in memory and passes its requests to the
 * backend's request handler within the same process, translating between the app's request and
 * response types and those of the platform.
 */
import { connectivity } from '#/core/device';
import { resetServices } from '#/core/locator/services';
import { transport } from '#/core/network/clients';
import type { HttpRequest } from '#/core/network/transport';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { memoryConnectivity } from '#/platform/memory/connectivity';
import { accounts } from '../company/accounts';
import type { Person } from '../company/people/person';
import type { LocalBackend } from '../local-backend';
import { createRequestHandler } from '../request-handler';

/**
 * Signs a person in to the local backend, and connects the app's network layer with it.
 * `run(operation, input)` then sends requests as this person.
 */
export async function signIn(local: LocalBackend, person: Person): Promise<void> {
  // Comes first, so that it can't undo the replacements below.
  resetServices();
  preferences.replace(memoryPreferences());
  connectivity.replace(memoryConnectivity());
  transport.replace({ send: (request) => answer(local, request) });
  // The session is stored as a cookie in the preferences, so the new preferences have to be in
  // place by now.
  await preferences().set('app_cookie', [`a_t=${accounts(local.company).startSession(person)}`]);
}

async function answer(local: LocalBackend, { url, method, headers, body }: HttpRequest) {
  const response = await createRequestHandler(local)(new Request(url, { method, headers, body }));
  // `getSetCookie` returns each cookie separately, whereas `headers.get` would join them into one
  // string.
  return {
    status: response.status,
    headers: response.headers,
    cookies: response.headers.getSetCookie(),
    body: await response.text(),
  };
}
