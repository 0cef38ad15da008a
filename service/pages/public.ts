import { accounts } from '../company/accounts';
import { orders } from '../company/orders/orders';
import { escapeText } from '../markup';
import type { Handler } from '../request-context';
import { createPage, notFound } from './page';
import { voucherCard } from './store/voucher-card';

/** Shows a voucher. Its code is the only authorization that this page needs. */
export const giftCard: Handler = ({ company, parts: [code = ''] }) => {
  const voucher = orders(company).findByCard(code)?.voucher;
  if (!voucher) return notFound();
  const page = createPage(
    voucher.name,
    `${voucherCard(voucher, `<span class="code">${escapeText(code)}</span>`)}<p class="hint">Show this page at the entrance.</p>`,
  );
  if (voucher.forbidsFrames) page.headers.set('x-frame-options', 'DENY');
  return page;
};

/** Opens the store with a sign-in link. */
export const store: Handler = ({ company, parts: [link = ''] }) => {
  const token = accounts(company).openLinkSession(link);
  if (!token) return createPage('Please open the store from the app', '', { status: 401 });
  const location = `/chef/home/redemption/catalog?a_t=${token}`;
  return new Response(null, { status: 303, headers: { location } });
};
