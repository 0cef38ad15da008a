import { plainUserId } from '#/core/format/plainUserId';
import type { MessageKey } from '#/messages/table';
import { textIn } from '#/messages/text';
import type { Call } from '../call';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { wishes } from '../company/wishes';
import { escapeText } from '../markup';
import { page } from './page';
import { speakingTo } from './speaking';

const occasions: Readonly<Record<string, MessageKey>> = {
  birthday: 'birthday',
  workanniversary: 'work_anniversary_',
  newjoinee: 'home_new_joiners',
};

/** The wishes for one person on one day, and a form to add one's own. */
export async function wishboard(call: Call, visitor: Person): Promise<Response> {
  const { company, request, parts } = call;
  const [board = ''] = parts;
  const [, event = '', , userId = ''] = board.split('/').map(decodeURIComponent);
  const person = people(company).find(Number(plainUserId(userId)));
  const wish = request.method === 'POST' && (await request.formData()).get('wish');
  const before = wishes(company).get(board) ?? [];
  const all = wish ? [...before, { authorId: visitor.id, text: String(wish) }] : before;
  wishes(company).set(board, all);
  const cards = all.map(({ authorId, text }) => {
    const { fullName } = people(company).get(authorId);
    return `<div class="card">${escapeText(text)}<br><small>${escapeText(fullName)}</small></div>`;
  });
  const { language, say } = await speakingTo(call, visitor);
  const occasion = occasions[event];
  return page(
    person?.fullName ?? textIn(language, 'home_wish_someone'),
    `${occasion ? `<p>${say(occasion)}</p>` : ''}${cards.join('')}<form method="post"><div class="field"><label for="wish">${say('add_your_comment')}</label>
      <textarea id="wish" name="wish" required dir="auto"></textarea></div>
      <div class="actions"><button>${say('post_wish')}</button></div></form>`,
    { language },
  );
}
