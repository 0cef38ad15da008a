import { linkedinUsers } from '../company/linkedin';
import { escapeText } from '../markup';
import { type Handler, signedInPerson } from '../request-context';
import { createPage } from './page';

/** A fake of LinkedIn's page on which users allow the company to post for them. */
export const connectLinkedin: Handler = (context) => {
  const { company, url, parts } = context;
  const visitor = signedInPerson(context);
  const query = escapeText(url.search);
  if (parts[0] === 'start/linkedin') {
    return createPage(
      'Connect LinkedIn',
      `<p>${escapeText(company.name)} would like to post on LinkedIn for ${escapeText(visitor.fullName)}.</p><form method="post" action="/chef/integration/oauth/verify${query}"><button>Allow</button></form>`,
    );
  }
  // Only the button sends a POST request. The app reacts to the URL of the next page.
  if (context.request.method === 'POST') linkedinUsers(company).add(visitor.id);
  return createPage('Connected', '<p>You can go back to the app.</p>');
};
