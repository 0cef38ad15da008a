import { RecommendationCountResponse } from '#/models/home/replies';
import {
  FCMUpdateResponse,
  NotificationActionResponseData,
  NotificationAllReadResponseData,
  NotificationDataModel,
  NotificationNudgeResponse,
  NotificationResponse,
} from '#/models/notifications/replies';
import { answer, fill } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { mapIn, numberIn, pageOf, textIn } from '../api/variables';
import { categories, type Notice, type Recommendation } from '../company/notifications/notice';
import { notifications } from '../company/notifications/notifications';
import { people } from '../company/people/people';
import { signPicture } from '../company/signs';

export const operations: Operations = {
  'rightnav.query.notif_query': (variables, context) => {
    const { company, user } = context;
    const offset = (numberIn(variables, 'page', 1) - 1) * 10;
    const page = pageOf(notifications(company).of(user), { offset, limit: 10 });
    const entries = page.map((notice) => entryOf(notice, context));
    notifications(company).mark(
      'viewed',
      user,
      page.map(({ id }) => id),
    );
    return listOf(entries);
  },

  'notification.query.recommendations': (variables, context) => {
    const areArchived = variables.dismissed === true;
    const from = numberIn(variables, 'from_date', Date.now());
    const found = notifications(context.company)
      .recommendations(context.user, { areArchived })
      .filter(({ at }) => at.getTime() <= from);
    return listOf(pageOf(found, variables).map((each) => entryOf(each, context)));
  },

  'notification.query.notif_unviewed_count': (_, { company, user }) => {
    const all = notifications(company).of(user);
    const unviewed = all.filter((notice) => !notifications(company).is('viewed', user, notice));
    return answer(NotificationResponse, { unviewedNotification: unviewed.length });
  },

  'notification.query.recommendation_count': (_, { company, user }) => {
    const waiting = notifications(company).recommendations(user, { areArchived: false });
    return answer(RecommendationCountResponse, { recommendationCount: waiting.length });
  },

  'rightnav.mutation.update_notif_query': ({ id, read, status }, { company, user }) => {
    // When the user opens a notification, `id` is the JSON text of a list. Otherwise it is a list.
    const ids: string[] = typeof id === 'string' ? JSON.parse(id) : Array.isArray(id) ? id : [];
    if (typeof id === 'string') notifications(company).mark('read', user, ids);
    else if (read !== undefined) notifications(company).mark('read', user, ids, read === 1);
    else if (status !== undefined) notifications(company).mark('archived', user, ids);
    return answer(NotificationActionResponseData, { update: ids.length > 0 });
  },

  'rightnav.mutation.update_all': (variables, { company, user }) => {
    const ids = notifications(company)
      .of(user)
      .map((notice) => notice.id);
    if (numberIn(variables, 'mark_all_read')) {
      notifications(company).mark('viewed', user, ids);
      notifications(company).mark('read', user, ids);
    }
    if (numberIn(variables, 'delete_all')) notifications(company).mark('deleted', user, ids);
    return answer(NotificationAllReadResponseData, { updateAll: true });
  },

  'notification.mutation.update_internal_tracking': (variables, { company, user }) => {
    const advice = textIn(mapIn(variables, 'params'), 'advice');
    notifications(company).mark('read', user, [advice]);
    return answer(NotificationNudgeResponse, { updateInternalTracking: true });
  },

  // The local backend doesn't send push messages.
  'consumer.mutation.update_fcm_query': (variables) => {
    return answer(FCMUpdateResponse, { updateFcmToken: textIn(variables, 'fcm_token') });
  },
};

const listOf = (notificationDataModelList: readonly NotificationDataModel[]) =>
  answer(NotificationResponse, {
    notificationResponseModel: {
      success: 1,
      notificationDataModelList,
    },
  });

function entryOf(notice: Notice | Recommendation, { company, user, media }: Context) {
  const { id, at, title, body, link, senderId } = notice;
  const { name, sign, colour } = categories[notice.category];
  const sender = people(company).get(senderId);
  const isRead = notifications(company).is('read', user, notice);
  return fill(NotificationDataModel, {
    id,
    read: isRead ? 1 : 0,
    dateAdded: String(at.getTime()),
    categoryName: name,
    categoryIcon: media(signPicture(sign, colour)),
    senderDetails: { name: sender.fullName, profilePic: media(sender.picture) },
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
