import { backendClock } from '#/core/network/backendClock';
import { getReplyData, mutation, pagedQuery, query } from '#/core/operations/operation';
import { RecommendationCountResponse } from '#/models/home/replies';
import { notificationUpdates } from './notificationUpdates';
import { DatumNotification, toDatumNotification, toNotificationsEntity } from './records';
import {
  FCMUpdateResponse,
  NotificationActionResponseData,
  NotificationAllReadResponseData,
  NotificationNudgeResponse,
  NotificationResponse,
} from './replies';

const getNotificationList = (reply: NotificationResponse | undefined) =>
  toDatumNotification.list(reply?.data?.notificationResponseModel?.notificationDataModelList);

export const getNotifications = pagedQuery({
  tag: 'notif',
  query: 'rightnav.query.notif_query',
  pagingVariables: ({ page }) => ({ page: page + 1, limit: 10 }),
  reply: NotificationResponse,
  result: getNotificationList,
});

/** Loads a page of notifications, beginning with 1. The menu uses it for actions that affect all of them. */
export const fetchNotifications = query({
  tag: 'notif',
  query: 'rightnav.query.notif_query',
  variables: (page: number) => ({ page, view: 1 }),
  reply: NotificationResponse,
  result: (reply) => toNotificationsEntity(reply?.data?.notificationResponseModel),
});

/**
 * Loads the recommendations before the last loaded one. This finds all of them, even if some have been
 * dismissed.
 */
export const getRecommendations = pagedQuery({
  tag: 'notif',
  query: 'notification.query.recommendations',
  variables: ({ dismissed }: { dismissed: boolean }) => ({ listing_type: 2, dismissed }),
  pagingVariables: ({ previousItems = [] }) => ({
    from_date: oldestLoadedDate(previousItems),
    limit: 10,
  }),
  reply: NotificationResponse,
  result: getNotificationList,
});

/**
 * Returns a timestamp in milliseconds. The backend expects a number for the first page, and a string for the
 * others. It has to be the backend's time, because a slow device clock would exclude the latest items.
 */
function oldestLoadedDate(loadedItems: readonly unknown[]): number | string {
  const lastItem = loadedItems.at(-1);
  return lastItem instanceof DatumNotification
    ? String(Number(lastItem.dateAdded) - 1)
    : backendClock().now;
}

export const fetchUnviewedCount = query({
  tag: 'notif',
  query: 'notification.query.notif_unviewed_count',
  reply: NotificationResponse,
  result: (reply) => ({ unviewedNotification: getReplyData(reply)?.unviewedNotification ?? 0 }),
});

export const fetchRecommendationCount = query({
  tag: 'notif',
  query: 'notification.query.recommendation_count',
  reply: RecommendationCountResponse,
  result: (reply) => ({ recommendationCount: getReplyData(reply)?.recommendationCount ?? 0 }),
});

/** Marks notifications as read that were opened from a list. The backend expects the ids as a JSON string. */
export const updateNotificationData = mutation({
  tag: 'notif',
  query: 'rightnav.mutation.update_notif_query',
  variables: (ids: readonly string[]) => ({ status: 0, id: JSON.stringify(ids) }),
  reply: NotificationResponse,
  result: () => undefined,
  isIdempotent: true,
});

export const updateReadStatus = mutation({
  tag: 'notif',
  query: 'rightnav.mutation.update_notif_query',
  variables: ({ id, isRead }: { id: string; isRead: boolean }) => ({
    read: isRead ? 1 : 0,
    id: [id],
  }),
  reply: NotificationActionResponseData,
  result: (reply) => ({ update: reply?.data?.update ?? false }),
  isIdempotent: true,
  publishUpdates: ({ id, isRead }) => notificationUpdates.change(id, { read: isRead ? 1 : 0 }),
});

export const updateNotificationStatus = mutation({
  tag: 'notif',
  query: 'rightnav.mutation.update_notif_query',
  variables: ({ id, read }: DatumNotification) => ({ status: read, id: [id] }),
  reply: NotificationActionResponseData,
  result: (reply) => ({ update: reply?.data?.update ?? false }),
  isIdempotent: true,
  rejection: ({ update }) => (update ? undefined : ''),
});

const updateAllOperation = {
  tag: 'notif',
  query: 'rightnav.mutation.update_all',
  reply: NotificationAllReadResponseData,
  result: (reply: NotificationAllReadResponseData | undefined) => ({
    updateAll: reply?.data?.updateAll ?? false,
  }),
  publishUpdates: () => notificationUpdates.reload(),
};

export const markAllNotificationsRead = mutation({
  ...updateAllOperation,
  variables: () => ({ delete_all: 0, mark_all_read: 1 }),
});

export const deleteAllNotifications = mutation({
  ...updateAllOperation,
  variables: () => ({ delete_all: 1, mark_all_read: 0 }),
});

interface OpenedLink {
  readonly link: string;
  readonly params: Readonly<Record<string, string>>;
}

/** Reports to the backend that the link of a notification was opened. */
export const updateInternalTracking = mutation({
  tag: 'notif',
  query: 'notification.mutation.update_internal_tracking',
  variables: ({ link, params }: OpenedLink) => ({ params: { link, ...params } }),
  reply: NotificationNudgeResponse,
  result: (reply) => reply?.data?.updateInternalTracking ?? false,
});

/** Registers the push token of the device. Returns whether the backend has accepted it. */
export const updateFcmToken = mutation({
  tag: 'consumer',
  query: 'consumer.mutation.update_fcm_query',
  variables: ({ fcmToken }: { fcmToken: string }) => ({ fcm_token: fcmToken }),
  reply: FCMUpdateResponse,
  result: (reply) => reply?.data?.updateFcmToken !== undefined,
});
