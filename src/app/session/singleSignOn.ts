import { apiClient, externalApiClient } from '#/core/network/clients';
import { jsonObject } from '#/core/network/successReplies';
import { preferences } from '#/core/preferences/preferences';
import { futureUseCase } from '#/core/result/useCase';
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
  const { baseURL, ssoToken } = link;
  const ssoURL = link.ssoURL.trim();
  if (!isKnownBackend(baseURL) || (ssoURL && !isKnownBackend(ssoURL))) return false;

  const isAccepted = await (ssoURL ? exchange(ssoURL) : validateSamlToken(ssoToken, baseURL));
  if (!isAccepted) return false;
  await preferences().set('baseURL', baseURL);
  await preferences().set('isLoggedIn', true);
  return true;
});

async function validateSamlToken(token: string, backend: string): Promise<boolean> {
  const options = { body: { saml_token: token }, backend, mayRepeat: true };
  const path = '/api/public/mobile-saml-validate';
  const reply = await apiClient().request(path, jsonObject(ADFSResponseData), options);
  return reply?.success === 1;
}

async function exchange(address: string): Promise<boolean> {
  const options = { mayRepeat: true };
  const reply = await externalApiClient().request(address, jsonObject(ADFSResponseData), options);
  await preferences().set('app_cookie', [`a_t=${reply?.token ?? ''}`]);
  return reply?.success === 1;
}
