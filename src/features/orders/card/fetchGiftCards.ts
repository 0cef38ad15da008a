import { GIFT_CARD_KEY } from '#/core/config/buildConfiguration';
import { run } from '#/core/operations/run';
import { fetchVoucherDetails } from '#/models/orders/operations';
import type { VoucherEntity } from '#/models/orders/records';

/** The codes of an order's gift cards. Each request proves anew that it comes from the app. */
export async function fetchGiftCards(orderId: string): Promise<readonly VoucherEntity[]> {
  const timestamp = String(Date.now());
  const hash = await sha256(`${orderId}${GIFT_CARD_KEY}${timestamp}`);
  return run(fetchVoucherDetails, { orderId, timestamp, hash });
}

async function sha256(text: string): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
  return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
