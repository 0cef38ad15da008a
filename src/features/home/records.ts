import type { AppException } from '#/core/failures/appException';
import { boolean, integer, nested, reference, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { GroupDetailsEntity } from '#/models/groups/records';

export class HomeState extends record('HomeState', {
  /** From the start: the page asks for its group as soon as it opens. */
  changeGroupLoading: boolean().withDefault(true),
  /** Asked for, while the group is changing; blank for "Home". */
  wantedGroupId: string(),
  /** The group whose feed shows. */
  groupDetails: nested(GroupDetailsEntity),
  /** It is the company's own group, reached as "Home": the dashboard belongs to it. */
  isDefaultGroup: boolean().withDefault(true),
  /** The user has picked the group, rather than "Home". */
  shouldFetchGroupSpecificFeed: boolean(),
  notificationCount: integer(),
  recommendationCount: integer(),
  loadFailure: reference<AppException>(),
}) {}

/** Shows a group; an empty id asks for the user's default group. */
export class InitOrChangeGroup extends record('InitOrChangeGroup', { groupId: string() }) {}

/**
 * This group has changed, as after joining it, when more is allowed. Without an id it is the group that
 * shows, and it is unknown whether it has changed.
 */
export class GroupOutdated extends record('GroupOutdated', { groupId: string() }) {}

/** What waits in the inbox may have changed. */
export class NotificationPageInitiated extends record('NotificationPageInitiated', {}) {}

export class GetSuperAdminDataApi extends record('GetSuperAdminDataApi', {
  /** "init" asks how far the set-up is, "sent link" for a mail that leads to it. */
  whichApi: string(),
}) {}
