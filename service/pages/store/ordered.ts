import type { Call } from '../../call';
import type { Order } from '../../company/orders/order';
import { escapeText } from '../../markup';
import { confetti } from '../confetti';
import type { Speaking } from '../speaking';
import { ticket } from './ticket';

/** Returns the URL of an order. When the app sees it, it opens its own page for the order. */
export function orderPage({ url }: Pick<Call, 'url'>, { id }: Order): string {
  const query = new URLSearchParams(url.search);
  query.delete('sent');
  query.set('order_id', id);
  return escapeText(`/chef/home/redemption/order-history?${query}`);
}

/** Shows a new order, with a link to its code. `purse` is HTML with the remaining points. */
export function ordered(
  call: Call,
  order: Order,
  { say, sayHere }: Speaking,
  purse: string,
): string {
  const { id, voucher } = order;
  const query = new URLSearchParams(call.url.search);
  query.delete('sent');
  const store = escapeText(`${call.url.pathname}?${query}`);
  const number = `${say('order_id')}: <bdi>${id}</bdi>`;
  return `<h1 id="title" class="thanks" tabindex="-1">${sayHere('enjoy_it')}</h1>
    <div class="handed">${confetti}${ticket(voucher, number)}</div>
    ${purse}
    <div class="actions"><a class="button plain" href="${store}">${say('reward_store')}</a><a class="button" href="${orderPage(call, order)}">${say(voucher.form === 'parcel' ? 'order_history' : 'go_to_voucher_page')}</a></div>`;
}
