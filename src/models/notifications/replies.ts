import { reply } from '#/core/operations/reply';
import { integer, list, nested, prose, text, truth, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class ListingParamsData extends record('ListingParamsData', {
  title: words('title'),
  body: prose('body'),
  htmlBody: text('html_body'),
  image: text('image'),
  link: text('link'),
  recommendationTitle: words('recommendation_title'),
  recommendationBody: prose('recommendation_body'),
  recommendationListingCtaTitle: words('recommendation_listing_cta_title'),
}) {}

export class SenderDetails extends record('SenderDetails', {
  name: words('name'),
  profilePic: text('profile_pic'),
}) {}

export class NotificationDataModel extends record('NotificationDataModel', {
  read: integer('read'),
  id: text('id'),
  dateAdded: text('date_added'),
  categoryName: words('categoryName'),
  categoryIcon: text('categoryIcon'),
  listingParams: nested(ListingParamsData, 'listing_params'),
  senderDetails: nested(SenderDetails, 'sender_details'),
}) {}

export class NotificationResponseModel extends record('NotificationResponseModel', {
  success: integer('success'),
  notificationDataModelList: list(NotificationDataModel, 'data'),
}) {}

export class NotificationResponse extends reply(
  'NotificationResponse',
  'NotificationResponseData',
  {
    notificationResponseModel: nested(NotificationResponseModel, 'notifications'),
    unviewedNotification: integer('unviewedNotification'),
  },
) {}

export class NotificationActionResponseData extends reply(
  'NotificationActionResponseData',
  'DataNotificationAction',
  {
    update: truth('update'),
  },
) {}

export class NotificationAllReadResponseData extends reply(
  'NotificationAllReadResponseData',
  'DataNotificationRead',
  {
    updateAll: truth('updateAll'),
  },
) {}

export class NotificationNudgeResponse extends reply(
  'NotificationNudgeResponse',
  'NotificationNudgeResponseData',
  {
    updateInternalTracking: truth('updateInternalTracking'),
  },
) {}

export class FCMUpdateResponse extends reply('FCMUpdateResponse', 'FCMUpdateDataModel', {
  updateFcmToken: text('updateFcmToken').secret(),
}) {}
