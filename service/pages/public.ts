import { PUBLIC_SITE } from '#/core/config/environment';
import type { Handler } from '../call';
import { accounts } from '../company/accounts';
import { orders } from '../company/orders/orders';
import { quickLinks } from '../company/quick-links';
import { escapeText } from '../markup';
import { page } from './page';
import { ticket } from './store/ticket';

/** Pages that need no sign-in. */

export const handbook: Handler = ({ parts: [id] }) => {
  const link = quickLinks.find((each) => each.id === id);
  return link
    ? page(link.name, `<p>${escapeText(link.description)}</p><p>${escapeText(link.text)}</p>`)
    : page('Page not found', '', { status: 404 });
};

/** The code alone gives access to the card. */
export const giftCard: Handler = ({ company, parts: [code = ''] }) => {
  const voucher = orders(company).withCard(code)?.voucher;
  if (!voucher) return page('Page not found', '', { status: 404 });
  const shown = page(
    voucher.name,
    `${ticket(voucher, `<span class="code">${escapeText(code)}</span>`)}<p class="hint">Show this page at the entrance.</p>`,
  );
  if (voucher.keepsToItself) shown.headers.set('x-frame-options', 'DENY');
  return shown;
};

export const supportRequest: Handler = ({ company }) =>
  page(
    'New request',
    `<p>At ${escapeText(company.name)} your People and Culture team answers every question. Their door is open.</p>`,
  );

/** The way into the store: the link signs its visitor in. */
export const store: Handler = ({ company, parts: [link = ''] }) => {
  const token = accounts(company).followLink(link);
  if (!token) return page('Please open the store from the app', '', { status: 401 });
  const location = `/chef/home/redemption/catalog?a_t=${token}`;
  return new Response(null, { status: 303, headers: { location } });
};

const legalPages: Readonly<Record<string, { readonly title: string; readonly text: string }>> = {
  'terms-of-use': {
    title: 'Terms and Conditions',
    text: 'Be kind, and thank each other often. The terms of the real service stand here in production.',
  },
  'privacy-policy': {
    title: 'Privacy Policy',
    text: 'This local company keeps everything in memory and forgets it when it stops.',
  },
};

/** The site of the app's makers. Only the made-up company has a made-up one. */
export const publicSite: Handler = ({ parts: [path = ''], local }) => {
  if (local.settings.backend) return Response.redirect(new URL(path, PUBLIC_SITE), 302);
  const legal = legalPages[path];
  return legal
    ? page(legal.title, `<p>${legal.text}</p>`)
    : page('Page not found', '', { status: 404 });
};
