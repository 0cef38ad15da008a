import { NotificationsTab } from '#/models/enumerations';
import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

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
    page: notBuiltYet,
  },
  recommendationPage: {
    name: 'RecommendationRoute',
    address: 'importantAlerts',
    page: notBuiltYet,
  },
  wishesScreen: {
    name: 'WishRoute',
    address: 'wishes/:event/:userId/:dateInfo',
    page: notBuiltYet,
  },
  wishBoardPage: { name: 'WishBoardRoute', address: 'wishes/:wishboardId', page: notBuiltYet },
});
