import { choice, text, truth } from '#/core/records/fields';
import { NotificationsTab } from '#/models/enumerations';

export const notificationRoutes = {
  allInboxPage: { isForWishes: truth(), notificationsTab: choice(NotificationsTab) },
  recommendationPage: {},
  recommendationAndEventPage: {},
  wishesScreen: { dateInfo: text(), userId: text(), event: text() },
  wishBoardPage: { wishboardId: text() },
};
