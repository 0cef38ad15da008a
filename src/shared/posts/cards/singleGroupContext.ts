import { createContext, use } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { selectedHomeGroup } from '#/models/groups/selectedHomeGroup';

/** A page with posts says whether they all come from one group. */
export const SingleGroupContext = createContext<boolean | undefined>(undefined);

/** Among posts of one group none says where it comes from, and the pinned ones stand out. */
export function useIsSingleGroup(): boolean {
  const isGroupPicked = useObservable(selectedHomeGroup, (picked) => picked !== undefined);
  return use(SingleGroupContext) ?? isGroupPicked;
}
