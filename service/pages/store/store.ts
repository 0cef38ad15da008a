import { textIn } from '#/messages/text';
import type { Call } from '../../call';
import { NotPossible } from '../../company/not-possible';
import { orders } from '../../company/orders/orders';
import { vouchers } from '../../company/orders/vouchers';
import type { Person } from '../../company/people/person';
import { ledger } from '../../company/points';
import { escapeText } from '../../markup';
import { drawingOf } from '../../pictures/sign';
import { page } from '../page';
import { type Speaking, speakingTo } from '../speaking';
import { askBeforePaying } from './askBeforePaying';
import { ordered, orderPage } from './ordered';
import { ticket } from './ticket';

export async function store(call: Call, visitor: Person): Promise<Response> {
  const { company, request } = call;
  const speaking = await speakingTo(call, visitor);
  const { language, say } = speaking;
  const title = textIn(language, 'reward_store');
  if (request.method !== 'POST') {
    const content = purse(call, visitor, speaking) + shelf(call, visitor, speaking);
    return page(title, content, { language, scripts: [askBeforePaying] });
  }
  const wanted = Number((await request.formData()).get('voucher'));
  const voucher = vouchers.find(({ id }) => id === wanted);
  if (!voucher) return page(title, `<p>${say('no_result')}</p>`, { language, status: 404 });
  try {
    const order = orders(company).place(visitor, voucher);
    const content = ordered(call, order, speaking, purse(call, visitor, speaking));
    return page(title, content, { language });
  } catch (error) {
    if (!(error instanceof NotPossible)) throw error;
    return page(title, `<p>${escapeText(error.message)}</p>`, { language, status: 422 });
  }
}

/** Shows the points that the user can spend. */
function purse({ company }: Call, visitor: Person, { say, points: amount }: Speaking): string {
  const balance = amount(ledger(company).balance(visitor, 'earned'));
  const sentence = say('points_to_redeem', balance).replace(balance, `<b>${balance}</b>`);
  return `<p class="purse">${drawingOf('bagHandle')}<span>${sentence}</span></p>`;
}

/**
 * Shows the vouchers. A recent order comes first, so that users find it if the response to their
 * order was lost.
 */
function shelf(call: Call, visitor: Person, speaking: Speaking): string {
  const { say, points: amount } = speaking;
  const balance = ledger(call.company).balance(visitor, 'earned');
  const [latest] = orders(call.company).of(visitor);
  const isNew = latest && Date.now() - latest.placedAt.getTime() < JUST_NOW;
  const news = isNew
    ? `<a class="latest card" href="${orderPage(call, latest)}">${drawingOf('checkmarkCircle')}<span><bdi>${escapeText(latest.voucher.name)}</bdi><small>${say('order_id')}: <bdi>${latest.id}</bdi></small></span>${drawingOf('chevronForward')}</a>`
    : '';
  const cards = vouchers.map((voucher) => {
    const { id, name, points, sign, colour } = voucher;
    return `<li class="card"><div class="sign" style="background:${colour}">${drawingOf(sign)}</div><b id="voucher-${id}" dir="auto">${escapeText(name)}</b><small>${amount(points)}</small><button type="button" data-opens="question-${id}" aria-describedby="voucher-${id}" ${points > balance ? 'disabled' : ''}>${say('redeem')}</button></li>`;
  });
  const affordable = vouchers.filter(({ points }) => points <= balance);
  // Each voucher has its own form and form id, so that a repeated request can't order another voucher.
  const questions = affordable.map(
    (
      voucher,
    ) => `<dialog id="question-${voucher.id}" class="sheet" aria-labelledby="name-${voucher.id}">
      <form method="post" data-lost="${say('outcome_unknown')} ${say('try_again')}">
        ${ticket(voucher, amount(voucher.points), `name-${voucher.id}`)}
        <p class="error" role="alert"></p>
        <div class="answers"><button type="button" class="plain" data-closes>${say('cancel')}</button><button name="voucher" value="${voucher.id}">${say('redeem')}</button></div>
      </form></dialog>`,
  );
  return `${news}<ul class="shelf">${cards.join('')}</ul>${questions.join('')}`;
}

const JUST_NOW = 10 * 60_000;
