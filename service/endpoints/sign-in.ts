import { ADFSResponseData, ValidateUserResponseData } from '#/models/account/replies';
import { fill } from '../api/answer';
import { textIn, type Variables } from '../api/variables';
import { type Call, type Handler, sessionToken } from '../call';
import { accounts } from '../company/accounts';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';

/** Codes that tell the app how a person signs in: in the app or on the website. */
const loginTypes = { password: '0', web: '1' };

const detailsOf = (person: Person) => ({
  firstName: person.firstName,
  userLoginType: loginTypes[person.signInMethod],
  email: person.email,
  isVisitedStatus: 1,
});

export const checkIdentity: Handler = (call) =>
  call.local.receive('validateUserIdentity', async () => {
    const { company, url, request } = call;
    const { variables } = await readJson(request);
    const person = people(company).withEmail(textIn(variables, 'user_input'));
    const validateUserIdentityData = person
      ? {
          success: 1,
          authToken: accounts(company).identify(person),
          samlLink: person.signInMethod === 'web' ? `${url.origin}/accounts/login` : undefined,
          userDetailsData: detailsOf(person),
        }
      : { success: 0, errCode: 'We can’t find an account with these details.' };
    const reply = { validateUserIdentity: { validateUserIdentityData } };
    return Response.json(fill(ValidateUserResponseData, reply));
  });

export const checkPassword: Handler = (call) =>
  call.local.receive('validatePassword', async () => {
    const { company, request } = call;
    const { variables } = await readJson(request);
    const password = Buffer.from(textIn(variables, 'password'), 'base64').toString();
    const person = accounts(company).identifiedBy(request.headers.get('a_t') ?? '');
    const isRight = person && accounts(company).hasPassword(person, password);
    const validatePasswordData = isRight
      ? { success: 1, userDetailsData: detailsOf(person) }
      : { success: 0, errCode: 'This password is not right.' };
    const reply = fill(ValidateUserResponseData, {
      validateUserIdentity: { validatePasswordData },
    });
    return isRight
      ? withSession(accounts(company).startSession(person), reply)
      : Response.json(reply);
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
