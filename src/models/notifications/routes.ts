/*
 * Lists the parameters of each notification page with the type of their values; an empty object
 * stands for a page without any.
 */
import { boolean, enumMember, string } from '#/core/records/fields';
import { NotificationsTab } from '#/models/enumerations';

export const notificationRoutes = {
  allInboxPage: { isForWishes: boolean(), notificationsTab: enumMember(NotificationsTab) },
  recommendationPage: {},
  recommendationAndEventPage: {},
  wishesScreen: { dateInfo: string(), userId: string(), event: string() },
  wishBoardPage: { wishboardId: string() },
};
