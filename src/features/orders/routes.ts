import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

export const orderPages = pages({
  orderHistoryScreen: {
    name: 'OrderHistoryRoute',
    address: { 'redemption/order-history?order_id=:orderId': {}, orderHistory: { orderId: '' } },
    page: notBuiltYet,
  },
  orderHistorySearchScreen: {
    name: 'OrderHistorySearchRoute',
    address: 'orderHistory/search',
    page: notBuiltYet,
  },
  accountStatementPage: {
    name: 'AccountStatementRoute',
    address: 'accountStatement',
    page: notBuiltYet,
  },
});
