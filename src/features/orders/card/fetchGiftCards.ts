import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { GIFT_CARD_KEY } from '#/core/config/buildConfiguration';
import { run } from '#/core/operations/run';
import { fetchVoucherDetails } from '#/models/orders/operations';
import type { VoucherEntity } from '#/models/orders/records';

/**
 * Loads the codes of an order's gift cards. A hash with a timestamp proves that the request comes
 * from the app.
 */
export async function fetchGiftCards(orderId: string): Promise<readonly VoucherEntity[]> {
  const timestamp = String(Date.now());
  // Don't use `crypto.subtle`. It is missing without HTTPS, as when phones load the app from a
  // development server.
  const hash = bytesToHex(sha256(utf8ToBytes(`${orderId}${GIFT_CARD_KEY}${timestamp}`)));
  return run(fetchVoucherDetails, { orderId, timestamp, hash });
}
