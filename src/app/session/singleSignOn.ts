import { apiClient, externalApiClient } from '#/core/network/clients';
import { jsonObject } from '#/core/network/successReplies';
import { withUseCaseLog } from '#/core/operations/withUseCaseLog';
import { preferences } from '#/core/preferences/preferences';
import { isKnownBackend } from '#/core/session/backendUrls';
import { parseUrl } from '#/core/urls/url';
import { ADFSResponseData } from '#/models/account/replies';

/** The data of a link that completes a single sign-on: a token, or the URL that returns the session. */
interface SignOnLink {
  readonly baseURL: string;
  readonly ssoToken: string;
  readonly ssoURL: string;
}

/**
 * Signs in with a link, and returns whether that worked. Since anybody can send such a link, it may only name
 * known backends, and a new backend URL is stored only after the sign-in.
 */
export const signInWithToken = withUseCaseLog('LoginUseCase', async (link: SignOnLink) => {
  const backend = parseBackendUrl(link.baseURL);
  const ticket = link.ssoURL.trim() ? parseBackendUrl(link.ssoURL) : link.ssoToken;
  if (!backend || ticket === undefined) return false;

  const isAccepted = await (ticket instanceof URL
    ? requestSession(ticket)
    : validateSamlToken(ticket, backend));
  if (!isAccepted) return false;
  await preferences().set('baseURL', backend.href);
  await preferences().set('isLoggedIn', true);
  return true;
});

function parseBackendUrl(text: string): URL | undefined {
  const url = parseUrl(text);
  return url && isKnownBackend(url) ? url : undefined;
}

async function validateSamlToken(token: string, backend: URL): Promise<boolean> {
  const options = { body: { saml_token: token }, backend, isIdempotent: true };
  const path = '/api/public/mobile-saml-validate';
  const reply = await apiClient().request(path, jsonObject(ADFSResponseData), options);
  return reply?.success === 1;
}

async function requestSession(url: URL): Promise<boolean> {
  const options = { isIdempotent: true };
  const reply = await externalApiClient().request(url, jsonObject(ADFSResponseData), options);
  await preferences().set('app_cookie', [`a_t=${reply?.token ?? ''}`]);
  return reply?.success === 1;
}
