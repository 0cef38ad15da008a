import { textIn } from '#/messages/text';
import type { Call } from '../../call';
import { people } from '../../company/people/people';
import type { Person } from '../../company/people/person';
import { type Wish, wishes } from '../../company/wishes';
import { escapeText } from '../../markup';
import { confetti } from '../confetti';
import { face } from '../face';
import { page } from '../page';
import { type Speaking, speakingTo } from '../speaking';
import { celebrated, occasionAt } from './celebrated';

export async function wishboard(call: Call, visitor: Person): Promise<Response> {
  const { company, request } = call;
  const speaking = await speakingTo(call, visitor);
  const { language, say, sayHere } = speaking;
  const title = textIn(language, 'home_wish_someone');
  const occasion = occasionAt(call);
  if (!occasion) return page(title, `<p>${say('no_result')}</p>`, { language, status: 404 });

  const isSent = request.method === 'POST';
  if (isSent) {
    const text = String((await request.formData()).get('wish')).trim();
    const problem = `<p>${say('please_enter_message')}</p>`;
    if (!text) return page(title, problem, { language, status: 422 });
    wishes(company).add(occasion, { authorId: visitor.id, text });
  }
  const head = celebrated(call, occasion, speaking);
  const board = wishes(company).for(occasion);
  const list = `<ul class="wishes">${board.map((wish) => row(call, visitor, wish)).join('')}</ul>`;
  if (isSent) {
    const thanks = `<p class="thanks" tabindex="-1">${sayHere('thank_you_for_wish')}</p>`;
    return page(title, head + confetti + thanks + list, { language });
  }
  const hasWished = board.some(({ authorId }) => authorId === visitor.id);
  const content = hasWished ? list + form(speaking) : form(speaking) + list;
  return page(title, head + content, { language });
}

function row(call: Call, visitor: Person, { authorId, text }: Wish): string {
  const author = people(call.company).get(authorId);
  const name = escapeText(author.fullName);
  return `<li${author === visitor ? ' class="own"' : ''}>${face(call, author)}<div class="card"><bdi>${name}</bdi><p dir="auto">${escapeText(text)}</p></div></li>`;
}

const form = ({ say }: Speaking) =>
  `<form method="post" data-lost="${say('outcome_unknown')} ${say('try_again')}">
    <div class="field" data-missing="${say('please_enter_message')}">
      <label for="wish">${say('add_your_comment')}</label>
      <textarea id="wish" name="wish" required dir="auto"></textarea>
    </div>
    <button>${say('post_wish')}</button>
  </form>`;
