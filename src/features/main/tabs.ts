import type { Permission } from '#/models/access/may';
import { BottomTab } from '#/models/enumerations';

interface TabOffer {
  readonly tab: BottomTab;
  readonly needs?: Permission;
}

/** The tabs of the bottom bar, in their order. */
export const bottomTabs: readonly TabOffer[] = [
  { tab: BottomTab.home },
  { tab: BottomTab.redeem, needs: 'storeTabs' },
  { tab: BottomTab.recognise },
  { tab: BottomTab.benefits, needs: 'storeTabs' },
  { tab: BottomTab.more },
];
