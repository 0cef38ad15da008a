import { parseAddress } from '#/core/addresses/address';
import { apiClient, externalApiClient } from '#/core/network/clients';
import { jsonObject } from '#/core/network/successReplies';
import { futureUseCase } from '#/core/operations/useCase';
import { preferences } from '#/core/preferences/preferences';
import { isKnownBackend } from '#/core/session/ownAddresses';
import { ADFSResponseData } from '#/models/account/replies';

/** What the link brings that ends a single sign-on: a token, or the address that gives one. */
interface SignOnLink {
  readonly baseURL: string;
  readonly ssoToken: string;
  readonly ssoURL: string;
}

/**
 * Signs in with a link and tells whether that worked. Anybody can send such a link, so it may only
 * name backends of this service, and the app turns to a new one only when the sign-in has succeeded.
 */
export const signInByLink = futureUseCase('LoginUseCase', async (link: SignOnLink) => {
  const backend = knownBackend(link.baseURL);
  const ticket = link.ssoURL.trim() ? knownBackend(link.ssoURL) : link.ssoToken;
  if (!backend || ticket === undefined) return false;

  const isAccepted = await (ticket instanceof URL
    ? exchange(ticket)
    : validateSamlToken(ticket, backend));
  if (!isAccepted) return false;
  await preferences().set('baseURL', backend.href);
  await preferences().set('isLoggedIn', true);
  return true;
});

function knownBackend(text: string): URL | undefined {
  const address = parseAddress(text);
  return address && isKnownBackend(address) ? address : undefined;
}

async function validateSamlToken(token: string, backend: URL): Promise<boolean> {
  const options = { body: { saml_token: token }, backend, mayRepeat: true };
  const path = '/api/public/mobile-saml-validate';
  const reply = await apiClient().request(path, jsonObject(ADFSResponseData), options);
  return reply?.success === 1;
}

async function exchange(address: URL): Promise<boolean> {
  const options = { mayRepeat: true };
  const reply = await externalApiClient().request(address, jsonObject(ADFSResponseData), options);
  await preferences().set('app_cookie', [`a_t=${reply?.token ?? ''}`]);
  return reply?.success === 1;
}
