import type {
  AppPreferences,
  PreferenceKey,
  PreferenceValue,
} from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { useObservable } from '#/core/state/useObservable';

type AccessSwitch = {
  [K in PreferenceKey]: PreferenceValue<K> extends boolean ? K : never;
}[PreferenceKey];

/** All of these switches are on. */
const areEnabled =
  (...switches: readonly AccessSwitch[]) =>
  (stored: AppPreferences) =>
    switches.every((key) => stored.get(key));

/** The company's menu has this entry. */
const isInMenu = (entry: string) => (stored: AppPreferences) =>
  stored.get('aclMenuList').includes(`menuName.${entry}`);

/** What a person can be let see and do, and on what it depends. */
const permissionRules = {
  /** Past recognitions, and awards to give. */
  awards: areEnabled('award_access'),
  budgets: areEnabled('budget_access'),
  /** The operators can close the budgets for a while. */
  openBudgets: areEnabled('budget_access', 'isBudgetEnable'),
  groups: areEnabled('group_access'),
  leaderboard: areEnabled('leaderboard_access'),
  orgChart: areEnabled('org_chart_access'),
  perks: areEnabled('perk_access'),
  /** The store where points are spent. */
  rewardStore: areEnabled('reward_access'),
  /** The store and the benefits have tabs together or not at all. */
  storeTabs: areEnabled('reward_access', 'perk_access'),
  videoUploads: areEnabled('video_upload_access'),
  /** Pages that collect the wishes for a colleague's birthday or work anniversary. */
  wishboards: areEnabled('wishboard_access'),

  /** The feed has all posts, the recommended ones, or tabs for both. */
  allPosts: areEnabled('show_all_feeds'),
  recommendedPosts: areEnabled('show_relevant_feeds'),

  /** What the home page, the More tab and the "+" sheet offer, as the company has set up its menu. */
  benefitsEntry: isInMenu('newPerks'),
  directoryEntry: isInMenu('orgchart'),
  leaderboardEntry: isInMenu('leaderboard'),
  recogniseEntry: isInMenu('appreciateList'),
  rewardStoreEntry: isInMenu('rewardStore'),
  wishEntry: isInMenu('wishboard'),
};
export type Permission = keyof typeof permissionRules;

/** Whether the user's company and the app's operators let them see or do this, as last heard. */
export const hasPermission = (permission: Permission): boolean =>
  permissionRules[permission](preferences());

/** The same for views, which render again when the answer changes. */
export const useHasPermission = (permission: Permission): boolean =>
  usePreferenceValue(() => hasPermission(permission));

export interface RestrictedOption {
  /** Everybody may have what needs none. */
  readonly needs?: Permission;
}

/** What of a menu, a row of tabs or a list of choices the user may have. */
export function filterPermitted<O extends RestrictedOption>(offers: readonly O[]): readonly O[] {
  return offers.filter(({ needs }) => !needs || hasPermission(needs));
}

export const useFilterPermitted = <O extends RestrictedOption>(
  offers: readonly O[],
): readonly O[] => usePreferenceValue(() => filterPermitted(offers));

const usePreferenceValue = <T>(ask: () => T): T => useObservable(preferences().changeCount, ask);
