import { text } from '#/core/records/fields';

export const orderRoutes = {
  orderHistoryScreen: { orderId: text() },
  orderHistorySearchScreen: {},
  /** Some gift cards are a web page that needs no sign-in: its address is as good as the card. */
  giftCardPage: { address: text().secret() },
  accountStatementPage: {},
};
