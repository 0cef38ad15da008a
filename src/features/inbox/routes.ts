import { NotificationsTab } from '#/models/enumerations';
import { lazyView, pages } from '#/navigation/pages/pageTable';

const wishesParameters = (notificationsTab?: NotificationsTab) => ({
  isForWishes: true,
  notificationsTab,
});

export const inboxPages = pages({
  allInboxPage: {
    name: 'AllInboxRoute',
    address: {
      inbox: { isForWishes: false },
      wishes: wishesParameters(),
      newJoiners: wishesParameters(NotificationsTab.newHires),
      birthdays: wishesParameters(NotificationsTab.birthday),
      workAnniversary: wishesParameters(NotificationsTab.workAnniversary),
    },
    page: lazyView(() => import('./InboxPage'), 'InboxPage'),
  },
  recommendationPage: {
    name: 'RecommendationRoute',
    address: 'importantAlerts',
    page: lazyView(() => import('./alerts/ImportantAlertsPage'), 'ImportantAlertsPage'),
  },
  recommendationAndEventPage: {
    name: 'RecommendationAndEventRoute',
    address: 'recommendations',
    page: lazyView(() => import('./recommendations/RecommendationsPage'), 'RecommendationsPage'),
  },
  wishesScreen: {
    name: 'WishRoute',
    address: 'wishboard/:event/:dateInfo/:userId',
    page: lazyView(() => import('./WishboardPages'), 'WishPage'),
  },
  wishBoardPage: {
    name: 'WishBoardRoute',
    address: 'wishboard/:wishboardId',
    page: lazyView(() => import('./WishboardPages'), 'WishBoardPage'),
  },
});
