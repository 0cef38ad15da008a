/*
 * Answers the requests about a user's notices and recommendations, and stores what the user has
 * done with them. The state consists of marks for a user and a notice (viewed, read, archived,
 * deleted), which are kept behind `notifications(company)` and not here. Fetching the notice list
 * also writes: the page that goes out is marked as viewed, and the unviewed count depends on that.
 * Both lists pass through toNotification, which adds category, sender and read state, and then
 * through toNotificationList, which wraps them in the same reply.
 */
import { RecommendationCountResponse } from '#/models/home/replies';
import {
  FCMUpdateResponse,
  NotificationActionResponseData,
  NotificationAllReadResponseData,
  NotificationDataModel,
  NotificationNudgeResponse,
  NotificationResponse,
} from '#/models/notifications/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { getMap, getNumber, getPage, getText } from '../api/variables';
import { iconPicture } from '../company/icons';
import { categories, type Notice, type Recommendation } from '../company/notifications/notice';
import { notifications } from '../company/notifications/notifications';
import { people } from '../company/people/people';

export const operations: OperationTable = {
  'rightnav.query.notif_query': (variables, context) => {
    const { company, user } = context;
    // Pages count from 1 and hold 10 notices, so page 3 starts at offset (3 - 1) * 10 = 20.
    const offset = (getNumber(variables, 'page', 1) - 1) * 10;
    const page = getPage(notifications(company).listFor(user), { offset, limit: 10 });
    const entries = page.map((notice) => toNotification(notice, context));
    // Only the notices on this page are marked, so those on later pages stay in the unviewed count
    // until their page is fetched. The read state is a separate mark and doesn't change here.
    notifications(company).mark(
      'viewed',
      user,
      page.map(({ id }) => id),
    );
    return toNotificationList(entries);
  },

  'notification.query.recommendations': (variables, context) => {
    // Only the boolean true selects the archived recommendations. A missing value, or the text
    // 'true', gives the pending ones.
    const areArchived = variables.dismissed === true;
    const startTime = getNumber(variables, 'from_date', Date.now());
    // The time filter runs before paging, so offsets count within the filtered list. A
    // recommendation from exactly the start time is kept, and later ones are dropped.
    const matches = notifications(context.company)
      .recommendations(context.user, { areArchived })
      .filter(({ at }) => at.getTime() <= startTime);
    return toNotificationList(
      getPage(matches, variables).map((recommendation) => toNotification(recommendation, context)),
    );
  },

  'notification.query.notif_unviewed_count': (_, { company, user }) => {
    const userNotices = notifications(company).listFor(user);
    const unviewedNotices = userNotices.filter(
      (notice) => !notifications(company).hasMark('viewed', user, notice),
    );
    return createReply(NotificationResponse, { unviewedNotification: unviewedNotices.length });
  },

  'notification.query.recommendation_count': (_, { company, user }) => {
    const pendingRecommendations = notifications(company).recommendations(user, {
      areArchived: false,
    });
    return createReply(RecommendationCountResponse, {
      recommendationCount: pendingRecommendations.length,
    });
  },

  'rightnav.mutation.update_notif_query': ({ id, read, status }, { company, user }) => {
    // When the user opens a notification, `id` is the JSON text of a list. Otherwise it is a list.
    const ids: string[] = typeof id === 'string' ? JSON.parse(id) : Array.isArray(id) ? id : [];
    // The first case that fits wins. A text `id` marks as read whatever `read` and `status` say.
    // With a list, `read` sets the mark for 1 and passes false for any other value, and `status`
    // archives only if `read` is missing. Text that isn't valid JSON throws above, before any mark
    // is stored.
    if (typeof id === 'string') notifications(company).mark('read', user, ids);
    else if (read !== undefined) notifications(company).mark('read', user, ids, read === 1);
    else if (status !== undefined) notifications(company).mark('archived', user, ids);
    return createReply(NotificationActionResponseData, { update: ids.length > 0 });
  },

  'rightnav.mutation.update_all': (variables, { company, user }) => {
    // The ids are collected once, before any mark changes, so a request with both flags applies
    // read and deleted to the same notices.
    const ids = notifications(company)
      .listFor(user)
      .map((notice) => notice.id);
    if (getNumber(variables, 'mark_all_read')) {
      notifications(company).mark('viewed', user, ids);
      notifications(company).mark('read', user, ids);
    }
    if (getNumber(variables, 'delete_all')) notifications(company).mark('deleted', user, ids);
    return createReply(NotificationAllReadResponseData, { updateAll: true });
  },

  'notification.mutation.update_internal_tracking': (variables, { company, user }) => {
    const advice = getText(getMap(variables, 'params'), 'advice');
    // The text in `advice` serves as the id of the notice to mark.
    notifications(company).mark('read', user, [advice]);
    return createReply(NotificationNudgeResponse, { updateInternalTracking: true });
  },

  // The local backend doesn't send push messages.
  'consumer.mutation.update_fcm_query': (variables) => {
    return createReply(FCMUpdateResponse, { updateFcmToken: getText(variables, 'fcm_token') });
  },
};

const toNotificationList = (notificationDataModelList: readonly NotificationDataModel[]) =>
  createReply(NotificationResponse, {
    notificationResponseModel: {
      success: 1,
      notificationDataModelList,
    },
  });

/**
 * Builds one list entry from either kind of notice. An object with an `action` field also gets the
 * three recommendation fields, which repeat title and body; for other notices the spread of
 * `false` adds nothing. The date goes out as milliseconds in text form.
 */
function toNotification(
  notice: Notice | Recommendation,
  { company, user, mediaUrl }: OperationContext,
) {
  const { id, at, title, body, link, senderId } = notice;
  const { name, sign, colour } = categories[notice.category];
  const sender = people(company).get(senderId);
  const isRead = notifications(company).hasMark('read', user, notice);
  return createRecord(NotificationDataModel, {
    id,
    read: isRead ? 1 : 0,
    dateAdded: String(at.getTime()),
    categoryName: name,
    categoryIcon: mediaUrl(iconPicture(sign, colour)),
    senderDetails: { name: sender.fullName, profilePic: mediaUrl(sender.picture) },
    listingParams: {
      title,
      body,
      link,
      ...('action' in notice && {
        recommendationTitle: title,
        recommendationBody: body,
        recommendationListingCtaTitle: notice.action,
      }),
    },
  });
}
