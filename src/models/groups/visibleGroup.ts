import { useEffect, useState } from 'react';
import { useStableValue } from '#/core/state/useStableValue';
import type { GroupDetailsEntity } from './records';

export interface VisibleGroup {
  readonly groupId: string;
  /** Blank while the group is still on its way. */
  readonly groupName: string;
  /** What the user may do there, as far as it is known. */
  readonly details?: GroupDetailsEntity;
}

/** For each page with posts the group that they belong to, the page on top last. */
const visibleGroups = new Map<object, VisibleGroup>();

/** The group whose posts stand on the screen. What is written now goes there. */
export const getVisibleGroup = (): VisibleGroup | undefined => [...visibleGroups.values()].at(-1);

/** Says whose posts the page shows, for as long as it is open and that is known. */
export function useVisibleGroup(group: VisibleGroup | undefined): void {
  const [page] = useState(() => ({}));
  const latest = useStableValue(group);
  useEffect(() => {
    if (latest) visibleGroups.set(page, latest);
  }, [page, latest]);
  useEffect(() => () => void visibleGroups.delete(page), [page]);
}
