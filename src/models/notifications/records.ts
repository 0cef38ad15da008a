/*
 * Defines the notifications that the app works with and builds them from the records in `replies`.
 * `toDatumNotification` converts one notification with its recommendation texts.
 * `toNotificationsEntity` uses it for a whole reply, then passes each result through
 * `removeRecommendation`.
 */
import { integer, list, nested, string } from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import {
  ListingParamsData,
  NotificationDataModel,
  NotificationResponseModel,
  SenderDetails,
} from './replies';

class SenderDetailsEntity extends record('SenderDetailsEntity', requiredFields(SenderDetails)) {}

/**
 * The one field that differs from the reply is left out of the copied ones and declared again
 * under a shorter name, which `toListingParamsEntity` fills.
 */
class ListingParamsEntity extends record('ListingParamsEntity', {
  ...requiredFields(ListingParamsData, { without: ['recommendationListingCtaTitle'] }),
  recommendationCta: string(),
}) {}

/** A notification. `read` is 0 until the user has read it. */
export class DatumNotification extends record('DatumNotification', {
  id: string(),
  dateAdded: string(),
  read: integer(),
  categoryName: string(),
  categoryIcon: string(),
  senderDetails: nested(SenderDetailsEntity),
  listingParams: nested(ListingParamsEntity),
}) {}

/**
 * `toNotificationsEntity` leaves `success` at its default, so don't read the outcome of the
 * request from it.
 */
export class NotificationsEntity extends record('NotificationsEntity', {
  success: integer(),
  data: list(DatumNotification),
}) {}

export const toListingParamsEntity = mapper(ListingParamsData, ListingParamsEntity, {
  recommendationCta: 'recommendationListingCtaTitle',
});

export const toDatumNotification = mapper(NotificationDataModel, DatumNotification);

/**
 * Converts notifications for code that only checks them. The texts of recommendations are omitted,
 * so it isn't suitable for showing them.
 */
export const toNotificationsEntity = mapper(NotificationResponseModel, NotificationsEntity, {
  success: keepDefault,
  data: ({ notificationDataModelList }) =>
    toDatumNotification.list(notificationDataModelList).map(removeRecommendation),
});

function removeRecommendation(notification: DatumNotification): DatumNotification {
  const { title, body, htmlBody, image, link } = notification.listingParams;
  // The three recommendation fields aren't passed, so they take their defaults. A field added to
  // the listing is dropped here, too, unless it is passed on.
  const listingParams = new ListingParamsEntity({ title, body, htmlBody, image, link });
  return notification.copyWith({ listingParams });
}
