import type { Voucher } from '../../company/orders/vouchers';
import { escapeText } from '../../markup';
import { iconDrawing } from '../../pictures/icon';

/** Returns a voucher in the form of a ticket. The details are HTML. */
export const voucherCard = ({ icon, colour, name }: Voucher, details: string, nameId = 'name') =>
  `<div class="ticket"><div class="sign" style="background:${colour}">${iconDrawing(icon)}</div><b id="${nameId}" dir="auto">${escapeText(name)}</b><p>${details}</p></div>`;
