import type { Voucher } from '../../company/orders/vouchers';
import { escapeText } from '../../markup';
import { drawingOf } from '../../pictures/sign';

/** Returns a voucher in the form of a ticket. The details are HTML. */
export const ticket = ({ sign, colour, name }: Voucher, details: string, nameId = 'name') =>
  `<div class="ticket"><div class="sign" style="background:${colour}">${drawingOf(sign)}</div><b id="${nameId}" dir="auto">${escapeText(name)}</b><p>${details}</p></div>`;
