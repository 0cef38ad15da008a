import { list, text, truth } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { MobileAclAccess } from '#/models/home/replies';

/** What the user's company has switched on. */
export class MobileAclAccessEntity extends record('MobileAclAccessEntity', {
  awardAccess: truth(),
  wishBoardAccess: truth(),
  leaderboardAccess: truth(),
  groupAccess: truth(),
  budgetAccess: truth(),
  rewardStoreAccess: truth(),
  orgChartAccess: truth(),
  perksAccess: truth(),
  videoUploadAccess: truth(),
  aclMenuList: list(text()),
}) {}

export const toMobileAclAccessEntity = mapper(MobileAclAccess, MobileAclAccessEntity, {
  wishBoardAccess: (reply) => reply.wishboardAccess,
});
