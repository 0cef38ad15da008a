import { useEffect, useState } from 'react';
import { useStableValue } from '#/core/state/useStableValue';
import type { GroupDetailsEntity } from './records';

export interface VisibleGroup {
  readonly groupId: string;
  /** Empty while the group is loading. */
  readonly groupName: string;
  /** Contains the user's permissions. `undefined` while they are loading. */
  readonly details?: GroupDetailsEntity;
}

/** The group of each open page that shows posts. That of the top page is last. */
const visibleGroups = new Map<object, VisibleGroup>();

/** Returns the group whose posts are visible. New posts are published there. */
export const getVisibleGroup = (): VisibleGroup | undefined => [...visibleGroups.values()].at(-1);

/** Registers the group whose posts a page shows, until the page closes. */
export function useVisibleGroup(group: VisibleGroup | undefined): void {
  const [page] = useState(() => ({}));
  const stableGroup = useStableValue(group);
  useEffect(() => {
    if (stableGroup) visibleGroups.set(page, stableGroup);
  }, [page, stableGroup]);
  useEffect(() => () => void visibleGroups.delete(page), [page]);
}
