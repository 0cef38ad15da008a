import type { Order } from '../../company/orders/order';
import { escapeText } from '../../markup';
import type { RequestContext } from '../../request-context';
import { confetti } from '../confetti';
import type { Translator } from '../translator';
import { voucherCard } from './voucher-card';

/** Returns the URL of an order. When the app sees it, it opens its own page for the order. */
export function orderPageUrl({ url }: Pick<RequestContext, 'url'>, { id }: Order): string {
  const query = new URLSearchParams(url.search);
  query.delete('sent');
  query.set('order_id', id);
  return escapeText(`/chef/home/redemption/order-history?${query}`);
}

/** Shows a new order, with a link to its code. `purse` is HTML with the remaining points. */
export function orderConfirmation(
  context: RequestContext,
  order: Order,
  { text, websiteText }: Translator,
  purse: string,
): string {
  const { id, voucher } = order;
  const query = new URLSearchParams(context.url.search);
  query.delete('sent');
  const store = escapeText(`${context.url.pathname}?${query}`);
  const number = `${text('order_id')}: <bdi>${id}</bdi>`;
  return `<h1 id="title" class="thanks" tabindex="-1">${websiteText('enjoy_it')}</h1>
    <div class="handed">${confetti}${voucherCard(voucher, number)}</div>
    ${purse}
    <div class="actions"><a class="button plain" href="${store}">${text('reward_store')}</a><a class="button" href="${orderPageUrl(context, order)}">${text(voucher.form === 'parcel' ? 'order_history' : 'go_to_voucher_page')}</a></div>`;
}
