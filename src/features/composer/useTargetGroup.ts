import { useState } from 'react';
import type { Draft } from '#/core/outbox/draft';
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
 * The group in which a new post will be published. It is stored with the draft, so that a text for a small
 * group isn't restored as a post to the whole company. Only the user can change it.
 */
export function useTargetGroup({ restored }: Draft, { groupId, groupName }: TargetGroup) {
  const storedTarget = (restored as { readonly target?: TargetGroup } | undefined)?.target;
  const [target, setTarget] = useState<TargetGroup>(storedTarget ?? { groupId, groupName });
  const group = useQuery(fetchGroupRights, target.groupId, { updatedBy: groupUpdates });
  return {
    target,
    group,
    groupId: target.groupId || group.value?.groupId || '',
    /** Empty if the group hasn't loaded yet or doesn't exist. */
    groupName: group.value?.groupName || target.groupName,
    // Whether the user can't post here, for example because they followed a link or because admins changed
    // the group.
    isClosed: group.value !== undefined && !canPostIn(group.value),
    async selectGroup() {
      const selectedGroup = await appNavigator().push(AppRouteInfo.selectGroupScreen());
      if (selectedGroup) setTarget(selectedGroup);
    },
  };
}
