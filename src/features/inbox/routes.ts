/*
 * Declares the inbox's pages with their paths, and loads the code of each page on demand. The
 * inbox itself has several paths that differ only in the parameters they give to the same page.
 */
import { NotificationsTab } from '#/models/enumerations';
import { lazyView, pages } from '#/navigation/pages/pageTable';

/**
 * Without an argument, `notificationsTab` is undefined, so the path asks for wishes without naming
 * a tab.
 */
const wishesParameters = (notificationsTab?: NotificationsTab) => ({
  isForWishes: true,
  notificationsTab,
});

/**
 * The two wishboard paths can't be confused, as one has three parts after `wishboard` and the
 * other has one. `openCelebration` fills the three parts of the longer path.
 */
export const inboxPages = pages({
  allInboxPage: {
    name: 'AllInboxRoute',
    path: {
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
    path: 'importantAlerts',
    page: lazyView(() => import('./alerts/ImportantAlertsPage'), 'ImportantAlertsPage'),
  },
  recommendationAndEventPage: {
    name: 'RecommendationAndEventRoute',
    path: 'recommendations',
    page: lazyView(() => import('./recommendations/RecommendationsPage'), 'RecommendationsPage'),
  },
  wishesScreen: {
    name: 'WishRoute',
    path: 'wishboard/:event/:dateInfo/:userId',
    page: lazyView(() => import('./WishboardPages'), 'WishPage'),
  },
  wishBoardPage: {
    name: 'WishBoardRoute',
    path: 'wishboard/:wishboardId',
    page: lazyView(() => import('./WishboardPages'), 'WishBoardPage'),
  },
});
