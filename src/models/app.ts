import type { AppPreferences } from '#/core/preferences/appPreferences';
import { choice, list, text, truth } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { NotificationType } from './enumerations';
import { MobileAclAccess } from './home/replies';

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

/** Keeps the switches where all features look them up. */
export async function saveAccessFlags(
  preferences: AppPreferences,
  access: MobileAclAccessEntity,
): Promise<void> {
  await preferences.set('award_access', access.awardAccess);
  await preferences.set('budget_access', access.budgetAccess);
  await preferences.set('wishboard_access', access.wishBoardAccess);
  await preferences.set('leaderboard_access', access.leaderboardAccess);
  await preferences.set('group_access', access.groupAccess);
  await preferences.set('reward_access', access.rewardStoreAccess);
  await preferences.set('org_chart_access', access.orgChartAccess);
  await preferences.set('perk_access', access.perksAccess);
  await preferences.set('video_upload_access', access.videoUploadAccess);
  await preferences.set('aclMenuList', access.aclMenuList);
}

/** A push message as the app shows and follows it. */
export class AppNotification extends record('AppNotification', {
  notificationId: text(),
  notificationType: choice(NotificationType).or(NotificationType.unknown),
  image: text(),
  title: text(),
  message: text(),
  /** All that came with the message, as JSON text. */
  payload: text(),
  deepLink: text(),
}) {}
