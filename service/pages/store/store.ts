import { textIn } from '#/messages/text';
import { orders } from '../../company/orders/orders';
import { vouchers } from '../../company/orders/vouchers';
import type { Person } from '../../company/people/person';
import { pointsLedger } from '../../company/points';
import { RuleViolation } from '../../company/rule-violation';
import { escapeText } from '../../markup';
import { iconDrawing } from '../../pictures/icon';
import type { RequestContext } from '../../request-context';
import { createPage } from '../page';
import { createTranslator, type Translator } from '../translator';
import { askBeforePaying } from './ask-before-paying';
import { orderConfirmation, orderPageUrl } from './order-confirmation';
import { voucherCard } from './voucher-card';

export async function showStore(context: RequestContext, visitor: Person): Promise<Response> {
  const { company, request } = context;
  const translator = await createTranslator(context, visitor);
  const { language, text } = translator;
  const title = textIn(language, 'reward_store');
  if (request.method !== 'POST') {
    const content =
      balanceView(context, visitor, translator) + voucherList(context, visitor, translator);
    return createPage(title, content, { language, scripts: [askBeforePaying] });
  }
  const voucherId = Number((await request.formData()).get('voucher'));
  const voucher = vouchers.find(({ id }) => id === voucherId);
  if (!voucher) return createPage(title, `<p>${text('no_result')}</p>`, { language, status: 404 });
  try {
    const order = orders(company).placeOrder(visitor, voucher);
    const content = orderConfirmation(
      context,
      order,
      translator,
      balanceView(context, visitor, translator),
    );
    return createPage(title, content, { language });
  } catch (error) {
    if (!(error instanceof RuleViolation)) throw error;
    return createPage(title, `<p>${escapeText(error.message)}</p>`, { language, status: 422 });
  }
}

/** Shows the points that the user can spend. */
function balanceView(
  { company }: RequestContext,
  visitor: Person,
  { text, points: amount }: Translator,
): string {
  const balance = amount(pointsLedger(company).balance(visitor, 'earned'));
  const sentence = text('points_to_redeem', balance).replace(balance, `<b>${balance}</b>`);
  return `<p class="purse">${iconDrawing('bagHandle')}<span>${sentence}</span></p>`;
}

/**
 * Shows the vouchers. A recent order comes first, so that users find it if the response to their
 * order was lost.
 */
function voucherList(context: RequestContext, visitor: Person, translator: Translator): string {
  const { text, points: amount } = translator;
  const balance = pointsLedger(context.company).balance(visitor, 'earned');
  const [latest] = orders(context.company).listFor(visitor);
  const isNew = latest && Date.now() - latest.placedAt.getTime() < RECENT_ORDER_MS;
  const news = isNew
    ? `<a class="latest card" href="${orderPageUrl(context, latest)}">${iconDrawing('checkmarkCircle')}<span><bdi>${escapeText(latest.voucher.name)}</bdi><small>${text('order_id')}: <bdi>${latest.id}</bdi></small></span>${iconDrawing('chevronForward')}</a>`
    : '';
  const cards = vouchers.map((voucher) => {
    const { id, name, points, icon, colour } = voucher;
    return `<li class="card"><div class="sign" style="background:${colour}">${iconDrawing(icon)}</div><b id="voucher-${id}" dir="auto">${escapeText(name)}</b><small>${amount(points)}</small><button type="button" data-opens="question-${id}" aria-describedby="voucher-${id}" ${points > balance ? 'disabled' : ''}>${text('redeem')}</button></li>`;
  });
  const affordableVouchers = vouchers.filter(({ points }) => points <= balance);
  // Each voucher has its own form and form id, so that a repeated request can't order another voucher.
  const questions = affordableVouchers.map(
    (
      voucher,
    ) => `<dialog id="question-${voucher.id}" class="sheet" aria-labelledby="name-${voucher.id}">
      <form method="post" data-lost="${text('outcome_unknown')} ${text('try_again')}">
        ${voucherCard(voucher, amount(voucher.points), `name-${voucher.id}`)}
        <p class="error" role="alert"></p>
        <div class="answers"><button type="button" class="plain" data-closes>${text('cancel')}</button><button name="voucher" value="${voucher.id}">${text('redeem')}</button></div>
      </form></dialog>`,
  );
  return `${news}<ul class="shelf">${cards.join('')}</ul>${questions.join('')}`;
}

const RECENT_ORDER_MS = 10 * 60_000;
