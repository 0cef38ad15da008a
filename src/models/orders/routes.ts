import { string } from '#/core/records/fields';

export const orderRoutes = {
  orderHistoryScreen: { orderId: string() },
  orderHistorySearchScreen: {},
  /** Some gift cards are a web page that requires no sign-in, so their URL is secret. */
  giftCardPage: { address: string().secret() },
  accountStatementPage: {},
};
