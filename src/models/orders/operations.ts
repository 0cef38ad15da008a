/*
 * Declares the requests for orders and gift cards: each pairs a query with its variables, the
 * reply to parse and the conversion into the app's records. `getReplyField` picks the wanted field
 * of the reply, and a mapper from `records` converts what it holds. Only resending a voucher mail
 * changes anything, so only it checks for a rejection.
 */
import { getReplyField, mutation, query } from '#/core/operations/operation';
import { explicitRejectionIn } from '#/core/operations/rejection';
import { toOrderHistoryEntity, toResendVoucherMailEntity, toVoucherEntity } from './records';
import {
  GiftCardResponseData,
  OrderDetailsResponseData,
  OrderHistoryResponseData,
  ResendMailResponseData,
} from './replies';

/** Loads the latest orders, either all or those that match a keyword. */
export const fetchOrderHistory = query({
  tag: 'redemption_mobile',
  query: 'redemption_mobile.query.order_history',
  // The offset is fixed, so at most the first 20 matches are requested; older ones need a narrower
  // keyword.
  variables: (keyword: string) => ({ offset: 0, limit: 20, keyword }),
  reply: OrderHistoryResponseData,
  // A reply without `getOrderHistory` is an error, not an empty history.
  result: (reply) => toOrderHistoryEntity.list(getReplyField(reply, 'getOrderHistory')?.data),
});

export const fetchOrderDetails = query({
  tag: 'redemption',
  query: 'redemption.query.order_details',
  variables: (orderId: string) => ({ id: orderId }),
  reply: OrderDetailsResponseData,
  // The first `orderDetails` is the field of the reply, the second the order inside it. The result
  // has the same type as an entry of the history.
  result: (reply) => toOrderHistoryEntity(getReplyField(reply, 'orderDetails')?.orderDetails),
});

interface VoucherRequest {
  readonly orderId: string;
  readonly timestamp: string;
  /** Proves to the backend that the app has sent the request. */
  readonly hash: string;
}

/** Loads the codes of the gift cards in an order. */
export const fetchVoucherDetails = query({
  tag: 'redemption_mobile',
  query: 'redemption_mobile.query.fetch_card_details',
  // The timestamp is sent along with the hash. Pass both from the same request.
  variables: ({ orderId, timestamp, hash }: VoucherRequest) => ({ id: orderId, hash, timestamp }),
  reply: GiftCardResponseData,
  result: (reply) => toVoucherEntity.list(getReplyField(reply, 'fetchVoucherDetails')?.vouchers),
});

/**
 * Only an explicit failure counts as a rejection: `{ msg: 'Sent' }` succeeds without a code, while
 * `{ success: 0, msg: 'No' }` is rejected with `No`.
 */
export const resendVoucherMail = mutation({
  tag: 'redemption_mobile',
  query: 'redemption_mobile.mutation.resend_mail',
  variables: (orderId: string) => ({ id: orderId }),
  reply: ResendMailResponseData,
  result: (reply) => toResendVoucherMailEntity(getReplyField(reply, 'resendVoucherMail')),
  rejection: explicitRejectionIn,
});
