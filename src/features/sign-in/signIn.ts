/*
 * Sends the two requests of the password sign-in. The first looks up the account and brings a
 * token, the second sends the password with that token in a header. They share it only through
 * `tokenCipher`, so `validateUserIdentity` has to finish before `validatePassword` starts.
 */
import { apiClient } from '#/core/network/clients';
import { jsonObject } from '#/core/network/successReplies';
import { tokenCipher } from '#/core/session/tokenCipher';
import { toValidateUserModel, type ValidateUserModel } from '#/models/account/records';
import { ValidateUserResponseData } from '#/models/account/replies';
import { toBase64 } from '#/platform/base64';

/** Loads the sign-in method of an account. Stores the returned token for `validatePassword`. */
export async function validateUserIdentity(userInput: string): Promise<ValidateUserModel> {
  const reply = await sendSignInRequest('validateUserIdentity', { user_input: userInput });
  const user = toValidateUserModel(reply?.validateUserIdentityData);
  // Awaited, so that the token is in place before the caller can go on to the password.
  await tokenCipher().storeToken(user.authToken);
  return user;
}

/** Signs in. The backend returns the session as a cookie. */
export async function validatePassword(password: string): Promise<ValidateUserModel> {
  // The password becomes UTF-8 bytes first, so that characters beyond Latin-1 can be encoded too.
  // For example, `é` turns into the two bytes C3 A9.
  const encodedPassword = toBase64(new TextEncoder().encode(password));
  const a_t = await tokenCipher().readToken();
  const reply = await sendSignInRequest('validatePassword', { password: encodedPassword }, { a_t });
  return toValidateUserModel(reply?.validatePasswordData);
}

async function sendSignInRequest(
  name: string,
  variables: Readonly<Record<string, string>>,
  headers?: Readonly<Record<string, string>>,
) {
  const options = { body: { variables }, headers, isIdempotent: true };
  const converter = jsonObject(ValidateUserResponseData);
  const reply = await apiClient().request(`/api/public/${name}`, converter, options);
  // The converted reply holds the results of both requests under this one field, and each caller
  // picks its own part.
  return reply?.validateUserIdentity;
}
