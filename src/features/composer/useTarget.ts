import { useState } from 'react';
import type { Draft } from '#/core/changes/drafts';
import { useQuery } from '#/core/state/useQuery';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroupRights } from '#/models/groups/operations';
import { mayPostIn } from '#/models/groups/standing';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';

interface Target {
  readonly groupId: string;
  readonly groupName: string;
}

/**
 * The group that a new post goes to. It waits with the draft: what was written to thirty people must not come
 * back addressed to the whole company. Nobody but the user changes it.
 */
export function useTarget({ found }: Draft, { groupId, groupName }: Target) {
  const kept = (found as { readonly target?: Target } | undefined)?.target;
  const [target, setTarget] = useState<Target>(kept ?? { groupId, groupName });
  const group = useQuery(fetchGroupRights, target.groupId, { follows: groupUpdates });
  return {
    target,
    group,
    groupId: target.groupId || group.value?.groupId || '',
    /** Blank while nobody can say where the post would go. */
    groupName: group.value?.groupName || target.groupName,
    // A link has led there, or its admins have changed what members may do.
    isClosed: group.value !== undefined && !mayPostIn(group.value),
    async change() {
      const chosen = await appNavigator().push(AppRouteInfo.selectGroupScreen());
      if (chosen) setTarget(chosen);
    },
  };
}
