/*
 * Lists the bottom tabs in display order, with the permission that `redeem` and `benefits` need;
 * the others are open to everybody.
 */
import type { Permission } from '#/models/access/permissions';
import { BottomTab } from '#/models/enumerations';

interface RestrictedTab {
  readonly tab: BottomTab;
  readonly needs?: Permission;
}

export const bottomTabs: readonly RestrictedTab[] = [
  { tab: BottomTab.home },
  { tab: BottomTab.redeem, needs: 'storeTabs' },
  { tab: BottomTab.recognise },
  { tab: BottomTab.benefits, needs: 'storeTabs' },
  { tab: BottomTab.more },
];
