import { type Handler, signedInPerson } from '../call';
import { linkedin } from '../company/linkedin';
import { escapeText } from '../markup';
import { page } from './page';

/** A fake of LinkedIn's page on which users allow the company to post for them. */
export const connectLinkedin: Handler = (call) => {
  const { company, url, parts } = call;
  const visitor = signedInPerson(call);
  const query = escapeText(url.search);
  if (parts[0] === 'start/linkedin') {
    return page(
      'Connect LinkedIn',
      `<p>${escapeText(company.name)} would like to post on LinkedIn for ${escapeText(visitor.fullName)}.</p><form method="post" action="/chef/integration/oauth/verify${query}"><button>Allow</button></form>`,
    );
  }
  // Only the button sends a POST request. The app reacts to the URL of the next page.
  if (call.request.method === 'POST') linkedin(company).add(visitor.id);
  return page('Connected', '<p>You can go back to the app.</p>');
};
