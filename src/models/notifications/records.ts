import { integer, list, nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class SenderDetailsEntity extends record('SenderDetailsEntity', {
  name: text(),
  profilePic: text(),
}) {}

export class ListingParamsEntity extends record('ListingParamsEntity', {
  title: text(),
  body: text(),
  htmlBody: text(),
  image: text(),
  link: text(),
  recommendationTitle: text(),
  recommendationBody: text(),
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

export class NotificationsEntity extends record('NotificationsEntity', {
  success: integer(),
  data: list(DatumNotification),
}) {}

/** How many notifications the user has not yet seen. */
export class NotificationCountEntity extends record('NotificationCountEntity', {
  unviewedNotification: integer(),
}) {}

export class NotificationActionEntity extends record('NotificationActionEntity', {
  update: truth(),
}) {}

export class DataNotificationReadEntity extends record('DataNotificationReadEntity', {
  updateAll: truth(),
}) {}
