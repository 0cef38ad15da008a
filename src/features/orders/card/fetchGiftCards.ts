import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { GIFT_CARD_KEY } from '#/core/config/buildConfiguration';
import { run } from '#/core/operations/run';
import { fetchVoucherDetails } from '#/models/orders/operations';
import type { VoucherEntity } from '#/models/orders/records';

/** The codes of an order's gift cards. Each request proves anew that it comes from the app. */
export async function fetchGiftCards(orderId: string): Promise<readonly VoucherEntity[]> {
  const timestamp = String(Date.now());
  // Not the browser's own: that is missing without https, as when a phone loads the app from a developer.
  const hash = bytesToHex(sha256(utf8ToBytes(`${orderId}${GIFT_CARD_KEY}${timestamp}`)));
  return run(fetchVoucherDetails, { orderId, timestamp, hash });
}
