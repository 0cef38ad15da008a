import { textIn } from '#/messages/text';
import { people } from '../../company/people/people';
import type { Person } from '../../company/people/person';
import { type Wish, wishes } from '../../company/wishes';
import { escapeText } from '../../markup';
import type { RequestContext } from '../../request-context';
import { avatar } from '../avatar';
import { confetti } from '../confetti';
import { createPage } from '../page';
import { createTranslator, type Translator } from '../translator';
import { celebrationHeader, parseOccasion } from './celebration-header';

export async function showWishboard(context: RequestContext, visitor: Person): Promise<Response> {
  const { company, request } = context;
  const translator = await createTranslator(context, visitor);
  const { language, text: translate, websiteText } = translator;
  const title = textIn(language, 'home_wish_someone');
  const occasion = parseOccasion(context);
  if (!occasion)
    return createPage(title, `<p>${translate('no_result')}</p>`, { language, status: 404 });

  const isSent = request.method === 'POST';
  if (isSent) {
    const text = String((await request.formData()).get('wish')).trim();
    const problem = `<p>${translate('please_enter_message')}</p>`;
    if (!text) return createPage(title, problem, { language, status: 422 });
    wishes(company).add(occasion, { authorId: visitor.id, text });
  }
  const head = celebrationHeader(context, occasion, translator);
  const board = wishes(company).for(occasion);
  const list = `<ul class="wishes">${board.map((wish) => row(context, visitor, wish)).join('')}</ul>`;
  if (isSent) {
    const thanks = `<p class="thanks" tabindex="-1">${websiteText('thank_you_for_wish')}</p>`;
    return createPage(title, head + confetti + thanks + list, { language });
  }
  const hasWished = board.some(({ authorId }) => authorId === visitor.id);
  const content = hasWished ? list + form(translator) : form(translator) + list;
  return createPage(title, head + content, { language });
}

function row(context: RequestContext, visitor: Person, { authorId, text }: Wish): string {
  const author = people(context.company).get(authorId);
  const name = escapeText(author.fullName);
  return `<li${author === visitor ? ' class="own"' : ''}>${avatar(context, author)}<div class="card"><bdi>${name}</bdi><p dir="auto">${escapeText(text)}</p></div></li>`;
}

const form = ({ text }: Translator) =>
  `<form method="post" data-lost="${text('outcome_unknown')} ${text('try_again')}">
    <div class="field" data-missing="${text('please_enter_message')}">
      <label for="wish">${text('add_your_comment')}</label>
      <textarea id="wish" name="wish" required dir="auto"></textarea>
    </div>
    <button>${text('post_wish')}</button>
  </form>`;
