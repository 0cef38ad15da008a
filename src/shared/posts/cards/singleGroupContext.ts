import { createContext, use } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { selectedHomeGroup } from '#/models/groups/selectedHomeGroup';

/** Whether all posts on a page come from one group. */
export const SingleGroupContext = createContext<boolean | undefined>(undefined);

/**
 * Returns whether all visible posts come from one group. In this case, they don't show the group, and
 * pinned posts are highlighted.
 */
export function useIsSingleGroup(): boolean {
  const isGroupPicked = useObservable(selectedHomeGroup, (picked) => picked !== undefined);
  return use(SingleGroupContext) ?? isGroupPicked;
}
