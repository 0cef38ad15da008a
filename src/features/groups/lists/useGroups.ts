import { useEffectEvent } from 'react';
import { run } from '#/core/operations/run';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useGuard } from '#/core/state/useGuard';
import { useSubscription } from '#/core/state/useSubscription';
import { isGroupMember } from '#/models/groups/groupMembership';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroup, searchGroups } from '#/models/groups/operations';
import type { GroupInfoDetailsEntity, GroupListEntity } from '#/models/groups/records';

export interface GroupFilter {
  /** Whether to list the user's own groups, instead of those that they can join. */
  readonly joined: boolean;
  readonly searchTerm: string;
}

export type Groups = PaginationHelper<GroupListEntity, GroupFilter>;

/** Loads groups. An update changes only the card of that group, so that the scroll position is kept. */
export function useGroups(filter: GroupFilter, isReady = true): Groups {
  const groups = usePagedQuery(searchGroups, filter, {
    updatedBy: groupUpdates,
    isAffectedBy: () => false,
    isReady,
  });
  // An effect event, because the filter may change while the group is loading.
  const applyUpdate = useEffectEvent(async (groupId: string, group: GroupInfoDetailsEntity) => {
    const isListed = groups.items.some((group) => group.groupId === groupId);
    const belongsHere = isGroupMember(group) === filter.joined;
    if (!belongsHere) groups.remove(groupId);
    else if (!isListed) await groups.refetch();
    else {
      const memberCount = String(group.memberCount);
      const { groupName, groupIcon, groupType } = group;
      const changes = { groupName, groupIcon, groupType, memberCount };
      groups.change(groupId, (group) => group.copyWith(changes));
    }
  });
  const guard = useGuard();
  useSubscription(groupUpdates, {
    reload: (groupId) =>
      isReady &&
      groupId &&
      guard(async () => applyUpdate(groupId, await run(fetchGroup, groupId)), {
        reportError: false,
      }),
  });
  return groups;
}
