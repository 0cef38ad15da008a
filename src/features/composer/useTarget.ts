import { useState } from 'react';
import { useKeep, useKept } from '#/core/session/useKept';

interface Target {
  readonly groupId: string;
  readonly groupName: string;
}

/**
 * The group that a new post goes to. It waits together with a draft that could not be sent: what was
 * written to thirty people must not come back addressed to the whole company.
 * @param draft the place of that draft
 * @param hasDraft whether there is anything to wait with
 */
export function useTarget({ groupId, groupName }: Target, draft: string, hasDraft: boolean) {
  const place = `group of ${draft}`;
  const kept = useKept<Target>(place);
  const [target, setTarget] = useState<Target>(kept ?? { groupId, groupName });
  useKeep(place, () => (hasDraft ? target : undefined), draft);
  return [target, setTarget] as const;
}
