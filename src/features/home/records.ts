import type { AppException } from '#/core/failures/appException';
import { boolean, integer, nested, reference, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { GroupDetailsEntity } from '#/models/groups/records';

export class HomeState extends record('HomeState', {
  /** Initially `true`, because the page loads its group as soon as it opens. */
  changeGroupLoading: boolean().withDefault(true),
  /** The id of the group that is loading, or an empty string for the company's feed. */
  wantedGroupId: string(),
  groupDetails: nested(GroupDetailsEntity),
  /** Whether the company's feed is visible, which has a dashboard above it. */
  isDefaultGroup: boolean().withDefault(true),
  /** Whether the user has selected a group instead of the company's feed. */
  shouldFetchGroupSpecificFeed: boolean(),
  notificationCount: integer(),
  recommendationCount: integer(),
  loadFailure: reference<AppException>(),
}) {}

/** Shows a group, or the company's feed if the id is empty. */
export class InitOrChangeGroup extends record('InitOrChangeGroup', { groupId: string() }) {}

/**
 * Refetches a group if it is visible, for example because the user has joined it. Without an id, it
 * refetches any visible group that may be stale.
 */
export class GroupOutdated extends record('GroupOutdated', { groupId: string() }) {}

/** Refetches the unread counts. */
export class NotificationPageInitiated extends record('NotificationPageInitiated', {}) {}

export class GetSuperAdminDataApi extends record('GetSuperAdminDataApi', {
  /** `init` loads the status of the setup, `sent link` mails a link to it. */
  whichApi: string(),
}) {}
