import { run } from '#/core/operations/run';
import { fetchGroup, fetchPendingRequests } from '#/models/groups/operations';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { isGroupAdmin } from '#/models/groups/standing';

/** A group and, for those who decide on them, how many people wait to be let in. */
export async function fetchGroupWithRequests(groupId: string): Promise<GroupInfoDetailsEntity> {
  const group = await run(fetchGroup, groupId);
  if (!isGroupAdmin(group)) return group;
  const { requestCount } = await run(fetchPendingRequests, groupId);
  return group.copyWith({ requestCount });
}
