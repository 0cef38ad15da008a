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

/** What points can be spent on. */
export async function rewards({ company, request }: Call, visitor: Person): Promise<Response> {
  const news = request.method === 'POST' ? await order(company, request, visitor) : '';
  const balance = ledger(company).balance(visitor, 'earned');
  const cards = vouchers.map(
    ({ id, name, points, sign, colour }) =>
      `<li class="card"><div class="sign" style="background:${colour}">${drawingOf(sign)}</div><b id="voucher-${id}" dir="auto">${escapeText(name)}</b><small>${points.toLocaleString('en')} points</small><button name="voucher" value="${id}" aria-describedby="voucher-${id}" ${points > balance ? 'disabled' : ''}>Get it</button></li>`,
  );
  return page(
    'Rewards',
    `${news && `<p class="card" tabindex="-1">${escapeText(news)}</p>`}<p>You have ${balance.toLocaleString('en')} points to spend.</p><form method="post"><ul class="shelf">${cards.join('')}</ul></form>`,
    { scripts: [readOut] },
  );
}

async function order(company: Call['company'], request: Request, visitor: Person) {
  const wanted = Number((await request.formData()).get('voucher'));
  const voucher = vouchers.find(({ id }) => id === wanted);
  if (!voucher) return '';
  try {
    const { id } = orders(company).place(visitor, voucher);
    return `“${voucher.name}” is yours. You find it in your orders as ${id}.`;
  } catch (error) {
    if (error instanceof NotPossible) return error.message;
    throw error;
  }
}
