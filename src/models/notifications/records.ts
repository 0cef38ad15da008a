import { complete } from '#/core/records/complete';
import { integer, list, nested, text } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  ListingParamsData,
  NotificationDataModel,
  NotificationResponseModel,
  SenderDetails,
} from './replies';

class SenderDetailsEntity extends record('SenderDetailsEntity', complete(SenderDetails)) {}

class ListingParamsEntity extends record('ListingParamsEntity', {
  ...complete(ListingParamsData, { without: ['recommendationListingCtaTitle'] }),
  recommendationCta: text(),
}) {}

/** One notification; `read` is 0 until it has been read. */
export class DatumNotification extends record('DatumNotification', {
  id: text(),
  dateAdded: text(),
  read: integer(),
  categoryName: text(),
  categoryIcon: text(),
  senderDetails: nested(SenderDetailsEntity),
  listingParams: nested(ListingParamsEntity),
}) {}

/** One page of the notifications. */
export class NotificationsEntity extends record('NotificationsEntity', {
  success: integer(),
  data: list(DatumNotification),
}) {}

export const toListingParamsEntity = mapper(ListingParamsData, ListingParamsEntity, {
  recommendationCta: 'recommendationListingCtaTitle',
});

export const toDatumNotification = mapper(NotificationDataModel, DatumNotification);

/** A page as it is looked through, not shown: recommendations leave their texts out. */
export const toNotificationsEntity = mapper(NotificationResponseModel, NotificationsEntity, {
  success: leftOut,
  data: ({ notificationDataModelList }) =>
    toDatumNotification.list(notificationDataModelList).map(withoutRecommendation),
});

function withoutRecommendation(notification: DatumNotification): DatumNotification {
  const { title, body, htmlBody, image, link } = notification.listingParams;
  const listingParams = new ListingParamsEntity({ title, body, htmlBody, image, link });
  return notification.copyWith({ listingParams });
}
