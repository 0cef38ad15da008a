import { NotificationsTab } from '#/models/enumerations';
import { lazily, pages } from '#/navigation/pages/pageTable';

const wishes = (notificationsTab?: NotificationsTab) => ({ isForWishes: true, notificationsTab });

export const inboxPages = pages({
  allInboxPage: {
    name: 'AllInboxRoute',
    address: {
      inbox: { isForWishes: false },
      wishes: wishes(),
      newJoiners: wishes(NotificationsTab.newHires),
      birthdays: wishes(NotificationsTab.birthday),
      workAnniversary: wishes(NotificationsTab.workAnniversary),
    },
    page: lazily(() => import('./InboxPage'), 'InboxPage'),
  },
  recommendationPage: {
    name: 'RecommendationRoute',
    address: 'importantAlerts',
    page: lazily(() => import('./alerts/ImportantAlertsPage'), 'ImportantAlertsPage'),
  },
  recommendationAndEventPage: {
    name: 'RecommendationAndEventRoute',
    address: 'recommendations',
    page: lazily(() => import('./recommendations/RecommendationsPage'), 'RecommendationsPage'),
  },
  wishesScreen: {
    name: 'WishRoute',
    address: 'wishboard/:event/:dateInfo/:userId',
    page: lazily(() => import('./WishboardPages'), 'WishPage'),
  },
  wishBoardPage: {
    name: 'WishBoardRoute',
    address: 'wishboard/:wishboardId',
    page: lazily(() => import('./WishboardPages'), 'WishBoardPage'),
  },
});
