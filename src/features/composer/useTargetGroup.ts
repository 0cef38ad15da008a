import { useState } from 'react';
import type { Draft } from '#/core/outbox/drafts';
import { useQuery } from '#/core/state/useQuery';
import { canPostIn } from '#/models/groups/groupMembership';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroupRights } from '#/models/groups/operations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';

interface TargetGroup {
  readonly groupId: string;
  readonly groupName: string;
}

/**
 * The group that a new post goes to. It waits with the draft: what was written to thirty people must not come
 * back addressed to the whole company. Nobody but the user changes it.
 */
export function useTargetGroup({ restored }: Draft, { groupId, groupName }: TargetGroup) {
  const storedTarget = (restored as { readonly target?: TargetGroup } | undefined)?.target;
  const [target, setTarget] = useState<TargetGroup>(storedTarget ?? { groupId, groupName });
  const group = useQuery(fetchGroupRights, target.groupId, { updatedBy: groupUpdates });
  return {
    target,
    group,
    groupId: target.groupId || group.value?.groupId || '',
    /** Blank while nobody can say where the post would go. */
    groupName: group.value?.groupName || target.groupName,
    // A link has led there, or its admins have changed what members may do.
    isClosed: group.value !== undefined && !canPostIn(group.value),
    async change() {
      const selectedGroup = await appNavigator().push(AppRouteInfo.selectGroupScreen());
      if (selectedGroup) setTarget(selectedGroup);
    },
  };
}
