import { text } from '#/core/records/fields';

export const orderRoutes = {
  orderHistoryScreen: { orderId: text() },
  orderHistorySearchScreen: {},
  accountStatementPage: {},
};
