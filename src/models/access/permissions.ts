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

/** Returns a rule that requires all of these settings. */
const areEnabled =
  (...accessSwitches: readonly AccessSwitch[]) =>
  (storedPreferences: AppPreferences) =>
    accessSwitches.every((key) => storedPreferences.get(key));

/** Returns a rule that requires this entry in the company's menu. */
const isInMenu = (entry: string) => (storedPreferences: AppPreferences) =>
  storedPreferences.get('aclMenuList').includes(`menuName.${entry}`);

/** All permissions, with the settings that they require. */
const permissionRules = {
  /** Seeing recognitions and nominating colleagues for awards. */
  awards: areEnabled('award_access'),
  budgets: areEnabled('budget_access'),
  /** The remote configuration can disable budgets temporarily. */
  openBudgets: areEnabled('budget_access', 'isBudgetEnable'),
  groups: areEnabled('group_access'),
  leaderboard: areEnabled('leaderboard_access'),
  orgChart: areEnabled('org_chart_access'),
  perks: areEnabled('perk_access'),
  rewardStore: areEnabled('reward_access'),
  /** The tabs for the store and the benefits are only shown together. */
  storeTabs: areEnabled('reward_access', 'perk_access'),
  videoUploads: areEnabled('video_upload_access'),
  /** Pages that collect wishes for a colleague's birthday or work anniversary. */
  wishboards: areEnabled('wishboard_access'),

  /** The feed shows all posts, only the recommended ones, or a tab for each. */
  allPosts: areEnabled('show_all_feeds'),
  recommendedPosts: areEnabled('show_relevant_feeds'),

  /** Entries of the home page, the "More" tab and the "+" sheet. Companies configure them. */
  benefitsEntry: isInMenu('newPerks'),
  directoryEntry: isInMenu('orgchart'),
  leaderboardEntry: isInMenu('leaderboard'),
  recogniseEntry: isInMenu('appreciateList'),
  rewardStoreEntry: isInMenu('rewardStore'),
  wishEntry: isInMenu('wishboard'),
};
export type Permission = keyof typeof permissionRules;

/**
 * Whether the user has this permission, according to the settings of the company and the remote
 * configuration that were loaded last.
 */
export const hasPermission = (permission: Permission): boolean =>
  permissionRules[permission](preferences());

/** Like `hasPermission`, but re-renders the view when the permission changes. */
export const useHasPermission = (permission: Permission): boolean =>
  usePreferenceValue(() => hasPermission(permission));

export interface RestrictedOption {
  /** The required permission. `undefined` if everybody can use the option. */
  readonly needs?: Permission;
}

export function filterPermitted<O extends RestrictedOption>(options: readonly O[]): readonly O[] {
  return options.filter(({ needs }) => !needs || hasPermission(needs));
}

export const useFilterPermitted = <O extends RestrictedOption>(
  options: readonly O[],
): readonly O[] => usePreferenceValue(() => filterPermitted(options));

const usePreferenceValue = <T>(getValue: () => T): T =>
  useObservable(preferences().changeCount, getValue);
