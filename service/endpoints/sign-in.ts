import {
  ADFSResponseData,
  UserDetailsData,
  ValidateUserIdentity,
  ValidateUserIdentityData,
  ValidateUserResponseData,
} from '#/models/account/replies';
import { textIn, type Variables } from '../api/variables';
import { type Call, type Handler, sessionToken } from '../call';
import { accounts } from '../company/accounts';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';

/** The code that tells the app to ask for a password. */
const loginTypes = { password: '0', web: '1' };

const unknownUser = new ValidateUserIdentityData({
  success: 0,
  errCode: 'We can’t find an account with these details.',
});

export const checkIdentity: Handler = (call) =>
  call.local.receive('validateUserIdentity', async () => {
    const { variables } = await readJson(call.request);
    const person = people(call.company).withEmail(textIn(variables, 'user_input'));
    const identity = person ? identityOf(call, person) : unknownUser;
    const data = new ValidateUserIdentity({ validateUserIdentityData: identity });
    return Response.json(new ValidateUserResponseData({ validateUserIdentity: data }));
  });

function identityOf(call: Call, person: Person) {
  return new ValidateUserIdentityData({
    success: 1,
    authToken: accounts(call.company).identify(person),
    samlLink: person.signInMethod === 'web' ? `${call.url.origin}/accounts/login` : undefined,
    userDetailsData: detailsOf(person),
  });
}

const detailsOf = (person: Person) =>
  new UserDetailsData({
    firstName: person.firstName,
    userLoginType: loginTypes[person.signInMethod],
    email: person.email,
    isVisitedStatus: 1,
  });

export const checkPassword: Handler = (call) =>
  call.local.receive('validatePassword', async () => {
    const { variables } = await readJson(call.request);
    const password = Buffer.from(textIn(variables, 'password'), 'base64').toString();
    const person = accounts(call.company).identifiedBy(call.request.headers.get('a_t') ?? '');
    if (!person || !accounts(call.company).hasPassword(person, password)) {
      return Response.json(passwordReply({ success: 0, errCode: 'This password is not right.' }));
    }
    const reply = passwordReply({ success: 1, userDetailsData: detailsOf(person) });
    return withSession(accounts(call.company).startSession(person), reply);
  });

const passwordReply = (values: ConstructorParameters<typeof ValidateUserIdentityData>[0]) =>
  new ValidateUserResponseData({
    validateUserIdentity: new ValidateUserIdentity({
      validatePasswordData: new ValidateUserIdentityData(values),
    }),
  });

export const checkSamlToken: Handler = (call) =>
  call.local.receive('mobile-saml-validate', async () => {
    const body = await readJson(call.request);
    return followLink(call, textIn(body, 'saml_token'));
  });

export const exchangeLink: Handler = (call) =>
  call.local.receive('justlogin-sso', async () => followLink(call, call.parts[0] ?? ''));

function followLink(call: Call, link: string): Response {
  const token = accounts(call.company).followLink(link);
  if (token) return withSession(token, new ADFSResponseData({ success: 1, token }));
  const message = 'This sign-in link has been used already.';
  return Response.json(new ADFSResponseData({ success: 0, message }));
}

const withSession = (token: string, reply: object) =>
  Response.json(reply, {
    headers: { 'set-cookie': `a_t=${token}; Path=/chef/; HttpOnly; SameSite=Lax` },
  });

export const signOut: Handler = (call) =>
  call.local.receive('logout', async () => {
    accounts(call.company).endSession(sessionToken(call));
    return Response.json(new ADFSResponseData({ success: 1 }));
  });

async function readJson(request: Request): Promise<Variables & { variables: Variables }> {
  const body = await request.json();
  return { ...body, variables: body?.variables ?? {} };
}
