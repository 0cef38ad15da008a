import { type Call, type Handler, sessionToken } from '../call';
import { accounts } from '../company/accounts';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { plainText } from '../company/plain-text';
import { readablePosts } from '../company/posts/posting';
import { escapeText } from '../markup';
import { backToApp } from './backToApp';
import { takeOnce } from './forms';
import { notFound, page } from './page';
import { recognise } from './recognise/recognise';
import { store } from './store/store';
import { survey } from './survey';
import { wishboard } from './wishes/wishboard';

type Draw = (call: Call, visitor: Person) => Response | Promise<Response>;

/** The pages that the app shows in a web view, by the first part of their path. */
const pages: Record<string, Draw> = {
  'redemption/catalog': store,
  // When the app sees this URL, it opens its own page for the order.
  'redemption/order-history': (call) => page('Order History', backToApp(call)),
  'take-survey': survey,
  wishboard,
  appreciatelist: recognitions,
  'appreciate-feed': recognise,
  'benefits-guide': () =>
    page('Your benefits', '<p>Health, time off and learning, explained on one page each.</p>'),
  // When the app sees this URL, it closes the web view.
  dashboard: (call) => page('Welcome back', backToApp(call)),
};

export const websitePage: Handler = (call) => {
  const visitor = accounts(call.company).signedIn(sessionToken(call));
  if (!visitor) return isLink(call) ? intoApp(call) : pleaseSignIn();
  const [path = ''] = call.parts;
  const name = Object.keys(pages).find((each) => path === each || path.startsWith(`${each}/`));
  const draw = pages[name ?? ''];
  if (!draw) return notFound(backToApp(call));
  return takeOnce(call, async () => draw(call, visitor));
};

const pleaseSignIn = () =>
  page('Please sign in', '<p>Your session has ended.</p>', { status: 401 });

/** Whether the request comes from a link outside of the app. The app adds `webview` to the URL. */
const isLink = ({ request, url }: Call) =>
  request.method === 'GET' && !url.searchParams.has('webview');

/** Redirects to the same page in the app, where the user can sign in. */
const intoApp = ({ url }: Call) =>
  new Response(null, {
    status: 303,
    headers: { location: url.pathname.replace('/chef/', '/') + url.search },
  });

function recognitions({ company }: Call, visitor: Person): Response {
  const staff = people(company);
  const latest = readablePosts(company, visitor)
    .filter((post) => post.kind === 'appreciate')
    .slice(0, 20);
  const cards = latest.map((post) => {
    const names = post.people.map((id) => staff.get(id).fullName).join(', ');
    const text = plainText(post.message);
    return `<div class="card"><b>${escapeText(names)}</b>${escapeText(text)}<br><small>${escapeText(staff.get(post.authorId).fullName)}</small></div>`;
  });
  return page('Recognition', cards.join(''));
}
