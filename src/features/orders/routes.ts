import { lazyView, pages } from '#/navigation/pages/pageTable';

export const orderPages = pages({
  orderHistoryScreen: {
    name: 'OrderHistoryRoute',
    address: {
      'redemption/order-history?order_id=:orderId': {},
      orderHistory: { orderId: '' },
      'redemption/order-history': { orderId: '' },
    },
    page: lazyView(() => import('./list/OrderHistoryPage'), 'OrderHistoryPage'),
  },
  orderHistorySearchScreen: {
    name: 'OrderHistorySearchRoute',
    address: 'orderHistory/search',
    page: lazyView(() => import('./list/OrderSearchPage'), 'OrderSearchPage'),
  },
  giftCardPage: {
    name: 'AppWebViewRoute',
    page: lazyView(() => import('./card/GiftCardPage'), 'GiftCardPage'),
  },
});
