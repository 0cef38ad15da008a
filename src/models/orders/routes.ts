import { string } from '#/core/records/fields';

export const orderRoutes = {
  orderHistoryScreen: { orderId: string() },
  orderHistorySearchScreen: {},
  /** Some gift cards are a web page that needs no sign-in: its address is as good as the card. */
  giftCardPage: { address: string().secret() },
  accountStatementPage: {},
};
