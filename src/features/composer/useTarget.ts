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
 */
export function useTarget({ groupId, groupName }: Target, draft: string) {
  const place = `group of ${draft}`;
  const kept = useKept<Target>(place);
  const hasDraft = useKept(draft) !== undefined;
  const [target, setTarget] = useState<Target>((hasDraft && kept) || { groupId, groupName });
  useKeep(place, () => target, draft);
  return [target, setTarget] as const;
}
