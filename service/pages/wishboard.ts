import { plainUserId } from '#/core/format/plainUserId';
import type { Call } from '../call';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { wishes } from '../company/wishes';
import { escapeText } from '../markup';
import { page } from './page';

const greetings: Readonly<Record<string, string>> = {
  birthday: 'Happy birthday',
  workanniversary: 'Happy anniversary',
  newjoinee: 'Welcome to the team',
};

/** The wishes for one person on one day, and a form to add one's own. */
export async function wishboard(call: Call, visitor: Person): Promise<Response> {
  const { company, request, parts } = call;
  const [, event = '', , userId = ''] = (parts[0] ?? '').split('/').map(decodeURIComponent);
  const person = people(company).find(Number(plainUserId(userId)));
  const board = parts[0] ?? '';
  const known = wishes(company).get(board) ?? [];
  if (request.method === 'POST') {
    const text = String((await request.formData()).get('wish') ?? '');
    wishes(company).set(board, [...known, { authorId: visitor.id, text }]);
  }
  const cards = (wishes(company).get(board) ?? []).map(({ authorId, text }) => {
    const { fullName } = people(company).get(authorId);
    return `<div class="card">${escapeText(text)}<br><small>${escapeText(fullName)}</small></div>`;
  });
  const greeting = greetings[event];
  return page(
    greeting && person ? `${greeting}, ${person.firstName}!` : 'Send your wishes',
    `${cards.join('')}<form method="post"><div class="field"><label for="wish">Your message</label>
      <textarea id="wish" name="wish" required dir="auto"></textarea></div>
      <div class="actions"><button>Send</button></div></form>`,
  );
}
