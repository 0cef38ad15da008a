import { useEffect, useState } from 'react';
import type { GroupDetailsEntity } from './records';

interface ShownGroup {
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

/** Says whose posts the page shows, for as long as it is open. */
export function useShownGroup({ groupId, groupName, details }: ShownGroup): void {
  const [page] = useState(() => ({}));
  useEffect(
    () => void shown.set(page, { groupId, groupName, details }),
    [page, groupId, groupName, details],
  );
  useEffect(() => () => void shown.delete(page), [page]);
}
