import { createContext, use } from 'react';
import { usePreference } from '#/core/preferences/usePreference';

/** A page with posts says whether they all come from one group. */
export const WithinGroup = createContext<boolean | undefined>(undefined);

/** Among posts of one group none says where it comes from, and the pinned ones stand out. */
export function useIsWithinGroup(): boolean {
  const isHomeMixed = usePreference('is_home_tab_selected');
  return use(WithinGroup) ?? !isHomeMixed;
}
