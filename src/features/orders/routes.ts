import { lazily, pages } from '#/navigation/pages/pageTable';

export const orderPages = pages({
  orderHistoryScreen: {
    name: 'OrderHistoryRoute',
    address: {
      'redemption/order-history?order_id=:orderId': {},
      orderHistory: { orderId: '' },
      'redemption/order-history': { orderId: '' },
    },
    page: lazily(() => import('./list/OrderHistoryPage'), 'OrderHistoryPage'),
  },
  orderHistorySearchScreen: {
    name: 'OrderHistorySearchRoute',
    address: 'orderHistory/search',
    page: lazily(() => import('./list/OrderSearchPage'), 'OrderSearchPage'),
  },
  giftCardPage: {
    name: 'AppWebViewRoute',
    page: lazily(() => import('./card/GiftCardPage'), 'GiftCardPage'),
  },
});
