import { text } from '#/core/records/fields';

export const orderRoutes = {
  orderHistoryScreen: { orderId: text() },
  orderHistorySearchScreen: {},
  /** Some gift cards are a page of the web: whoever knows its address has the card. */
  giftCardPage: { address: text().secret() },
  accountStatementPage: {},
};
