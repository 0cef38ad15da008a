/*
 * Shows the vouchers that a visitor can buy with earned points and takes the order when one is
 * submitted. All vouchers are in one form, and the pressed button sends its voucher's id.
 * `rewards` first lets `order` process a POST and then reads the balance and builds the cards.
 * `order` returns finished HTML with the order number or the reason for a refusal, which appears
 * above the balance.
 */
import { textIn } from '#/messages/text';
import type { Call } from '../call';
import { NotPossible } from '../company/not-possible';
import { orders } from '../company/orders/orders';
import { vouchers } from '../company/orders/vouchers';
import type { Person } from '../company/people/person';
import { ledger } from '../company/points';
import { escapeText } from '../markup';
import { drawingOf } from '../pictures/sign';
import { readOut } from './look/readOut';
import { page } from './page';
import { type Speaking, speakingTo } from './speaking';

/** What points can be spent on. */
export async function rewards(call: Call, visitor: Person): Promise<Response> {
  const { company, request } = call;
  const speaking = await speakingTo(call, visitor);
  const { language, say, points: amount } = speaking;
  // Must be awaited before the balance is read, so that the page shows the points left after the
  // order and disables the vouchers that are now too expensive.
  const news = request.method === 'POST' ? await order(call, visitor, speaking) : '';
  const balance = ledger(company).balance(visitor, 'earned');
  // A voucher that costs exactly the balance can still be redeemed: at 500 points, one for 500 is
  // enabled and one for 501 is disabled.
  const cards = vouchers.map(
    ({ id, name, points, sign, colour }) =>
      `<li class="card"><div class="sign" style="background:${colour}">${drawingOf(sign)}</div><b id="voucher-${id}" dir="auto">${escapeText(name)}</b><small>${amount(points)}</small><button name="voucher" value="${id}" aria-describedby="voucher-${id}" ${points > balance ? 'disabled' : ''}>${say('redeem')}</button></li>`,
  );
  return page(
    textIn(language, 'reward_store'),
    `${news && `<p class="card" tabindex="-1">${news}</p>`}<p>${say('points_to_redeem', amount(balance))}</p><form method="post"><ul class="shelf">${cards.join('')}</ul></form>`,
    { language, scripts: [readOut] },
  );
}

async function order({ company, request }: Call, visitor: Person, { say }: Speaking) {
  const wanted = Number((await request.formData()).get('voucher'));
  // The form sends text, so the id is converted to a number before this strict comparison. An
  // unknown id places no order and gives an empty string, which shows no message.
  const voucher = vouchers.find(({ id }) => id === wanted);
  if (!voucher) return '';
  try {
    const { id } = orders(company).place(visitor, voucher);
    return `✓ <bdi>${escapeText(voucher.name)}</bdi><br>${say('order_id')}: <bdi>${id}</bdi>`;
  } catch (error) {
    // A refused order becomes a message on the page. It is escaped here because the caller inserts
    // the result as HTML.
    if (error instanceof NotPossible) return escapeText(error.message);
    throw error;
  }
}
