import { lazyView, pages } from '#/navigation/pages/pageTable';

export const orderPages = pages({
  orderHistoryScreen: {
    name: 'OrderHistoryRoute',
    path: {
      'redemption/order-history?order_id=:orderId': {},
      orderHistory: { orderId: '' },
      'redemption/order-history': { orderId: '' },
    },
    page: lazyView(() => import('./list/OrderHistoryPage'), 'OrderHistoryPage'),
  },
  orderHistorySearchScreen: {
    name: 'OrderHistorySearchRoute',
    path: 'orderHistory/search',
    page: lazyView(() => import('./list/OrderSearchPage'), 'OrderSearchPage'),
  },
  giftCardPage: {
    name: 'AppWebViewRoute',
    page: lazyView(() => import('./card/GiftCardPage'), 'GiftCardPage'),
  },
});
