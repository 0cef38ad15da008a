import { accounts } from '../company/accounts';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { plainText } from '../company/plain-text';
import { listReadablePosts } from '../company/posts/posting';
import { escapeText } from '../markup';
import { type Handler, type RequestContext, sessionToken } from '../request-context';
import { backToAppLink } from './back-to-app';
import { handleFormOnce } from './form-submission';
import { createPage, notFound } from './page';
import { showRecognitionPage } from './recognise/recognise';
import { showStore } from './store/store';
import { showSurvey } from './survey';
import { showWishboard } from './wishes/wishboard';

type RenderPage = (context: RequestContext, visitor: Person) => Response | Promise<Response>;

/** The pages that the app shows in a web view, by the first part of their path. */
const pages: Record<string, RenderPage> = {
  'redemption/catalog': showStore,
  // When the app sees this URL, it opens its own page for the order.
  'redemption/order-history': (context) => createPage('Order History', backToAppLink(context)),
  'take-survey': showSurvey,
  wishboard: showWishboard,
  appreciatelist: recognitions,
  'appreciate-feed': showRecognitionPage,
  'benefits-guide': () =>
    createPage(
      'Your benefits',
      '<p>Health, time off and learning, explained on one page each.</p>',
    ),
  // When the app sees this URL, it closes the web view.
  dashboard: (context) => createPage('Welcome back', backToAppLink(context)),
};

export const websitePage: Handler = (context) => {
  const visitor = accounts(context.company).signedIn(sessionToken(context));
  if (!visitor)
    return isFromOutsideApp(context) ? redirectToApp(context) : showSignInNotice(context);
  const [path = ''] = context.parts;
  const name = Object.keys(pages).find(
    (pagePath) => path === pagePath || path.startsWith(`${pagePath}/`),
  );
  const renderPage = pages[name ?? ''];
  if (!renderPage) return notFound(backToAppLink(context));
  return handleFormOnce(context, async () => renderPage(context, visitor));
};

/** The button leads to the app, which then notices that the session has ended. */
const showSignInNotice = (context: RequestContext) =>
  createPage(
    'Please sign in',
    `<p>Your session has ended.</p>${backToAppLink(context, 'Sign in')}`,
    { status: 401 },
  );

/** Whether the request comes from a link outside of the app. The app adds `webview` to the URL. */
const isFromOutsideApp = ({ request, url }: RequestContext) =>
  request.method === 'GET' && !url.searchParams.has('webview');

/** Redirects to the same page in the app, where the user can sign in. */
const redirectToApp = ({ url }: RequestContext) =>
  new Response(null, {
    status: 303,
    headers: { location: url.pathname.replace('/chef/', '/') + url.search },
  });

function recognitions({ company }: RequestContext, visitor: Person): Response {
  const employees = people(company);
  const latestPosts = listReadablePosts(company, visitor)
    .filter((post) => post.kind === 'appreciate')
    .slice(0, 20);
  const cards = latestPosts.map((post) => {
    const names = post.people.map((id) => employees.get(id).fullName).join(', ');
    const text = plainText(post.message);
    return `<div class="card"><b>${escapeText(names)}</b>${escapeText(text)}<br><small>${escapeText(employees.get(post.authorId).fullName)}</small></div>`;
  });
  return createPage('Recognition', cards.join(''));
}
