import { useEffect, useState } from 'react';
import { useEqual } from '#/core/state/useEqual';
import type { GroupDetailsEntity } from './records';

export interface ShownGroup {
  readonly groupId: string;
  /** Blank while the group is still on its way. */
  readonly groupName: string;
  /** What the user may do there, as far as it is known. */
  readonly details?: GroupDetailsEntity;
}

/** For each page with posts the group that they belong to, the page on top last. */
const shown = new Map<object, ShownGroup>();

/** The group whose posts stand on the screen. What is written now goes there. */
export const shownGroup = (): ShownGroup | undefined => [...shown.values()].at(-1);

/** Says whose posts the page shows, for as long as it is open and that is known. */
export function useShownGroup(group: ShownGroup | undefined): void {
  const [page] = useState(() => ({}));
  const latest = useEqual(group);
  useEffect(() => {
    if (latest) shown.set(page, latest);
  }, [page, latest]);
  useEffect(() => () => void shown.delete(page), [page]);
}
