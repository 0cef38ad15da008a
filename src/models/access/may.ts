import type {
  AppPreferences,
  PreferenceKey,
  PreferenceValue,
} from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { useObservable } from '#/core/state/useObservable';

type Switch = {
  [K in PreferenceKey]: PreferenceValue<K> extends boolean ? K : never;
}[PreferenceKey];

/** All of these switches are on. */
const on =
  (...switches: readonly Switch[]) =>
  (stored: AppPreferences) =>
    switches.every((key) => stored.get(key));

/** The company's menu has this entry. */
const inMenu = (entry: string) => (stored: AppPreferences) =>
  stored.get('aclMenuList').includes(`menuName.${entry}`);

/** What a person can be let see and do, and on what it depends. */
const conditions = {
  /** Past recognitions, and awards to give. */
  awards: on('award_access'),
  budgets: on('budget_access'),
  /** The operators can close the budgets for a while. */
  openBudgets: on('budget_access', 'isBudgetEnable'),
  groups: on('group_access'),
  leaderboard: on('leaderboard_access'),
  orgChart: on('org_chart_access'),
  perks: on('perk_access'),
  /** The store where points are spent. */
  rewardStore: on('reward_access'),
  /** The store and the benefits have tabs together or not at all. */
  storeTabs: on('reward_access', 'perk_access'),
  videoUploads: on('video_upload_access'),
  /** Pages that collect the wishes for a colleague's birthday or work anniversary. */
  wishboards: on('wishboard_access'),

  /** The feed has all posts, the recommended ones, or tabs for both. */
  allPosts: on('show_all_feeds'),
  recommendedPosts: on('show_relevant_feeds'),

  /** What the home page, the More tab and the "+" sheet offer, as the company has set up its menu. */
  benefitsEntry: inMenu('newPerks'),
  directoryEntry: inMenu('orgchart'),
  leaderboardEntry: inMenu('leaderboard'),
  recogniseEntry: inMenu('appreciateList'),
  rewardStoreEntry: inMenu('rewardStore'),
  wishEntry: inMenu('wishboard'),
};
export type Permission = keyof typeof conditions;

/** Whether the user's company and the app's operators let them see or do this, as last heard. */
export const may = (permission: Permission): boolean => conditions[permission](preferences());

/** The same for views, which render again when the answer changes. */
export const useMay = (permission: Permission): boolean => useCurrent(() => may(permission));

export interface Offer {
  /** Everybody may have what needs none. */
  readonly needs?: Permission;
}

/** What of a menu, a row of tabs or a list of choices the user may have. */
export function permitted<O extends Offer>(offers: readonly O[]): readonly O[] {
  return offers.filter(({ needs }) => !needs || may(needs));
}

export const usePermitted = <O extends Offer>(offers: readonly O[]): readonly O[] =>
  useCurrent(() => permitted(offers));

const useCurrent = <T>(ask: () => T): T => useObservable(preferences().changes, ask);
