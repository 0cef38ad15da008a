import { createContext, use } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { pickedGroup } from '#/models/groups/pickedGroup';

/** A page with posts says whether they all come from one group. */
export const WithinGroup = createContext<boolean | undefined>(undefined);

/** Among posts of one group none says where it comes from, and the pinned ones stand out. */
export function useIsWithinGroup(): boolean {
  const isGroupPicked = useObservable(pickedGroup, (picked) => picked !== undefined);
  return use(WithinGroup) ?? isGroupPicked;
}
