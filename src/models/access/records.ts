/*
 * Defines the record of enabled features and the mapper that fills it from the backend's reply.
 * `accessRights` copies its fields into the preferences.
 */
import { boolean, list, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { MobileAclAccess } from '#/models/home/replies';

/** The features that the user's company has enabled. */
export class MobileAclAccessEntity extends record('MobileAclAccessEntity', {
  awardAccess: boolean(),
  wishBoardAccess: boolean(),
  leaderboardAccess: boolean(),
  groupAccess: boolean(),
  budgetAccess: boolean(),
  rewardStoreAccess: boolean(),
  orgChartAccess: boolean(),
  perksAccess: boolean(),
  videoUploadAccess: boolean(),
  aclMenuList: list(string()),
}) {}

export const toMobileAclAccessEntity = mapper(MobileAclAccess, MobileAclAccessEntity, {
  // The reply spells this field with a small `b`, so it needs its own entry.
  wishBoardAccess: (reply) => reply.wishboardAccess,
});
