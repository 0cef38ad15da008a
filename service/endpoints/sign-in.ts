import { ADFSResponseData, ValidateUserResponseData } from '#/models/account/replies';
import { createRecord } from '../api/create-reply';
import { getText, type Variables } from '../api/variables';
import { accounts } from '../company/accounts';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { type Handler, type RequestContext, sessionToken } from '../request-context';

/** Codes that tell the app how a person signs in: in the app or on the website. */
const loginTypes = { password: '0', web: '1' };

const toUserDetails = (person: Person) => ({
  firstName: person.firstName,
  userLoginType: loginTypes[person.signInMethod],
  email: person.email,
  isVisitedStatus: 1,
});

export const checkIdentity: Handler = (context) =>
  context.backend.receive('validateUserIdentity', async () => {
    const { company, url, request } = context;
    const { variables } = await readJson(request);
    const person = people(company).withEmail(getText(variables, 'user_input'));
    const validateUserIdentityData = person
      ? {
          success: 1,
          authToken: accounts(company).issueIdentityToken(person),
          samlLink: person.signInMethod === 'web' ? `${url.origin}/accounts/login` : undefined,
          userDetailsData: toUserDetails(person),
        }
      : { success: 0, errCode: 'We can’t find an account with these details.' };
    const reply = { validateUserIdentity: { validateUserIdentityData } };
    return Response.json(createRecord(ValidateUserResponseData, reply));
  });

export const checkPassword: Handler = (context) =>
  context.backend.receive('validatePassword', async () => {
    const { company, request } = context;
    const { variables } = await readJson(request);
    const password = Buffer.from(getText(variables, 'password'), 'base64').toString();
    const person = accounts(company).identifiedBy(request.headers.get('a_t') ?? '');
    const isRight = person && accounts(company).hasPassword(person, password);
    const validatePasswordData = isRight
      ? { success: 1, userDetailsData: toUserDetails(person) }
      : { success: 0, errCode: 'This password is not right.' };
    const reply = createRecord(ValidateUserResponseData, {
      validateUserIdentity: { validatePasswordData },
    });
    return isRight
      ? replyWithSession(accounts(company).startSession(person), reply)
      : Response.json(reply);
  });

export const checkSamlToken: Handler = (context) =>
  context.backend.receive('mobile-saml-validate', async () => {
    const body = await readJson(context.request);
    return openLinkSession(context, getText(body, 'saml_token'));
  });

export const exchangeLink: Handler = (context) =>
  context.backend.receive('justlogin-sso', async () =>
    openLinkSession(context, context.parts[0] ?? ''),
  );

function openLinkSession(context: RequestContext, link: string): Response {
  const token = accounts(context.company).openLinkSession(link);
  if (token) return replyWithSession(token, new ADFSResponseData({ success: 1, token }));
  const message = 'This sign-in link has been used already.';
  return Response.json(new ADFSResponseData({ success: 0, message }));
}

const replyWithSession = (token: string, reply: object) =>
  Response.json(reply, {
    headers: { 'set-cookie': `a_t=${token}; Path=/chef/; HttpOnly; SameSite=Lax` },
  });

export const signOut: Handler = (context) =>
  context.backend.receive('logout', async () => {
    accounts(context.company).endSession(sessionToken(context));
    return Response.json(new ADFSResponseData({ success: 1 }));
  });

async function readJson(request: Request): Promise<Variables & { variables: Variables }> {
  const body = await request.json();
  return { ...body, variables: body?.variables ?? {} };
}
