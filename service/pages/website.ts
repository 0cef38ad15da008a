import { type Call, type Handler, sessionToken } from '../call';
import { accounts } from '../company/accounts';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { posts } from '../company/posts/posts';
import { escapeText } from '../markup';
import { page } from './page';
import { rewards } from './rewards';

type Draw = (call: Call, visitor: Person) => Response;

/** Pages of the website that open inside the app, by the beginning of their path. */
const pages: Record<string, Draw> = {
  'redemption/catalog': (call) => rewards(call),
  'take-survey': (call) => (call.request.method === 'POST' ? thankYou(call) : survey()),
  wishboard: (call) => (call.request.method === 'POST' ? thankYou(call) : wishes()),
  appreciatelist: (call) => recognitions(call),
  'appreciate-feed': (call) => recognitions(call),
  'benefits-guide': () =>
    page('Your benefits', '<p>Health, time off and learning, explained on one page each.</p>'),
  // The app sees this address and takes over; nobody reads the page for long.
  dashboard: (call) => page('Welcome back', backToApp(call)),
};

export const websitePage: Handler = (call) => {
  const visitor = accounts(call.company).signedIn(sessionToken(call));
  if (!visitor) return page('Please sign in', '<p>Your session has ended.</p>', 401);
  const [path = ''] = call.parts;
  const name = Object.keys(pages).find((each) => path === each || path.startsWith(`${each}/`));
  const draw = pages[name ?? ''];
  return draw ? draw(call, visitor) : page('Page not found', backToApp(call), 404);
};

/** The app closes the page when it sees this address, and shows its own start page. */
const backToApp = ({ url }: Call) =>
  `<a class="button" href="/chef/home/dashboard${escapeText(url.search)}">Back to the app</a>`;

const thankYou = (call: Call) =>
  page('Thank you!', `<p>Your answer has arrived.</p>${backToApp(call)}`);

const choice = (name: string, text: string) =>
  `<label class="choice"><input type="radio" name="${name}" value="${escapeText(text)}" required>${escapeText(text)}</label>`;

const survey = () =>
  page(
    'How are you doing?',
    `<p>Two questions. Nobody sees your name beside the answers.</p>
    <form method="post">
      <div class="card"><b>I would recommend working here to a friend.</b>
        ${['Yes, at once', 'Probably', 'Not at the moment'].map((text) => choice('recommend', text)).join('')}</div>
      <div class="card"><label for="more">What should we change first?</label>
        <textarea id="more" name="more" rows="4"></textarea></div>
      <button>Send</button>
    </form>`,
  );

const wishes = () =>
  page(
    'Send your wishes',
    `<form method="post"><label for="wish">Your message</label>
      <textarea id="wish" name="wish" rows="5" required></textarea><button>Send</button></form>`,
  );

function recognitions({ company }: Call): Response {
  const staff = people(company);
  const latest = posts(company)
    .all.filter((post) => post.kind === 'appreciate')
    .slice(0, 20);
  const cards = latest.map((post) => {
    const names = post.people.map((id) => staff.get(id).fullName).join(', ');
    const { text } = JSON.parse(post.message).blocks[0];
    return `<div class="card"><b>${escapeText(names)}</b>${escapeText(text)}<br><small>${escapeText(staff.get(post.authorId).fullName)}</small></div>`;
  });
  return page('Recognition', cards.join(''));
}
