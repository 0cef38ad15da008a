/*
 * Shows the sign-in form and checks what it submits. `signInPage` sends a POST to `signIn` and
 * other requests to `form`. If the email and password match, `signIn` redirects to a link issued
 * for that person, otherwise it calls `form` again with the entered email and a message.
 */
import { accounts, demoPassword } from '../company/accounts';
import { people } from '../company/people/people';
import { escapeText } from '../markup';
import type { Handler, RequestContext } from '../request-context';
import { createPage } from './page';

/** The sign-in form of the website, which leads back to the app. */
export const signInPage: Handler = (context) =>
  context.request.method === 'POST' ? signIn(context) : form(context);

/**
 * Both defaults are empty for the first visit. An error also changes the status from 200 to 401.
 * The email is filled in again, but the password must be typed anew.
 */
function form({ company }: RequestContext, email = '', error = ''): Response {
  return createPage(
    `Sign in to ${company.name}`,
    `<p>One account for the app and the website.</p>
    <form method="post">
      <div class="field"><label for="email">E-mail</label>
      <input id="email" name="email" type="email" required autocomplete="username" value="${escapeText(email)}"></div>
      <div class="field"><label for="password">Password</label>
      <input id="password" name="password" type="password" required autocomplete="current-password"></div>
      <p class="error" role="alert">${escapeText(error)}</p>
      <button>Sign in</button>
    </form>
    <p><small>The password of every account here is “${escapeText(demoPassword)}”.</small></p>`,
    { status: error ? 401 : 200 },
  );
}

async function signIn(context: RequestContext): Promise<Response> {
  const { company, request, url } = context;
  const fields = await request.formData();
  const email = String(fields.get('email') ?? '');
  const person = people(company).withEmail(email);
  // An unknown email and a wrong password lead to the same message. The order matters, because
  // `hasPassword` needs a person.
  if (!person || !accounts(company).hasPassword(person, String(fields.get('password')))) {
    return form(context, email, 'This e-mail and password don’t belong together.');
  }
  const link = `${url.origin}/justlogin-sso/${accounts(company).issueLink(person)}`;
  // Status 303 makes the browser open the link with GET, so the password isn't sent on to it.
  return new Response(null, { status: 303, headers: { location: link } });
}
