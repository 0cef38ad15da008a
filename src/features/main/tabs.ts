import type { AppPreferences } from '#/core/preferences/appPreferences';
import { BottomTab } from '#/models/enumerations';

/** The tabs of the bottom bar. The store and the benefits come together or not at all. */
export function bottomTabsFor(preferences: AppPreferences): readonly BottomTab[] {
  const { home, redeem, recognise, benefits, more } = BottomTab;
  const hasStore = preferences.get('reward_access') && preferences.get('perk_access');
  return hasStore ? [home, redeem, recognise, benefits, more] : [home, recognise, more];
}
