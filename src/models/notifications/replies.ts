/*
 * Describes the JSON of the notification replies, pairing each property with the key that it is
 * read from. The classes built with `reply` stand for whole responses, whose fields lie under
 * `data`; those built with `record` are the objects nested in them. The mappers in `records` turn
 * the notifications into the app's own records.
 */
import { reply } from '#/core/operations/reply';
import { boolean, integer, list, longText, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * The mappers pair properties by name, so a property renamed here needs a rule in `records`, as
 * `recommendationListingCtaTitle` has.
 */
export class ListingParamsData extends record('ListingParamsData', {
  title: shortText('title'),
  body: longText('body'),
  htmlBody: string('html_body'),
  image: string('image'),
  link: string('link'),
  recommendationTitle: shortText('recommendation_title'),
  recommendationBody: longText('recommendation_body'),
  recommendationListingCtaTitle: shortText('recommendation_listing_cta_title'),
}) {}

export class SenderDetails extends record('SenderDetails', {
  name: shortText('name'),
  profilePic: string('profile_pic'),
}) {}

/**
 * The keys mix two spellings: `categoryName` stands beside `date_added`. Each must stay exactly as
 * the backend sends it.
 */
export class NotificationDataModel extends record('NotificationDataModel', {
  read: integer('read'),
  id: string('id'),
  dateAdded: string('date_added'),
  categoryName: shortText('categoryName'),
  categoryIcon: string('categoryIcon'),
  listingParams: nested(ListingParamsData, 'listing_params'),
  senderDetails: nested(SenderDetails, 'sender_details'),
}) {}

export class NotificationResponseModel extends record('NotificationResponseModel', {
  success: integer('success'),
  notificationDataModelList: list(NotificationDataModel, 'data'),
}) {}

/**
 * The count of unviewed notifications stands beside the list, not inside it, so it can be read
 * without the list.
 */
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
    update: boolean('update'),
  },
) {}

/**
 * The flag is a direct field of the data, as in `{ data: { updateAll: true } }`, with no nested
 * object, success code or message.
 */
export class NotificationAllReadResponseData extends reply(
  'NotificationAllReadResponseData',
  'DataNotificationRead',
  {
    updateAll: boolean('updateAll'),
  },
) {}

export class NotificationNudgeResponse extends reply(
  'NotificationNudgeResponse',
  'NotificationNudgeResponseData',
  {
    updateInternalTracking: boolean('updateInternalTracking'),
  },
) {}

/**
 * The token is marked as secret, like the codes of vouchers. Keep the mark if the field changes.
 */
export class FCMUpdateResponse extends reply('FCMUpdateResponse', 'FCMUpdateDataModel', {
  updateFcmToken: string('updateFcmToken').secret(),
}) {}
