// @vitest-environment happy-dom
import { act, useState } from 'react';
import { expect, it, vi } from 'vitest';
import { RejectedException } from '#/core/failures/rejectedException';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { Observable } from '#/core/observable';
import { run } from '#/core/operations/run';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { createGroup, joinGroup, updateMemberSettings } from '#/models/groups/operations';
import { renderHookOnPage } from '#/navigation/testing/renderHookOnPage';
import { emptyForm } from '../form/groupForm';
import { useGroups } from './useGroups';

/**
 * Listed groups have 1 member, while a group that is fetched alone has 2. The number behind an id
 * thus shows where the card got its data: a1 is from the list, a2 from an update.
 */
const list = (...ids: string[]) =>
  jsonReply({ data: { searchViewAll: ids.map((group_id) => ({ group_id, member_count: '1' })) } });
const group = (details: object) =>
  jsonReply({
    data: { getMobileSpecificGroup: { group_details: { member_count: 2, ...details } } },
  });

it('updates the card of a changed group, and refetches the list only for a new group', async () => {
  // The arrays give one reply per request, in this order: the first fetched group is not joined,
  // the second one is.
  const backend = new MemoryBackend({
    search_viewall_query: [list('a', 'b', 'c'), list('a', 'c', 'd')],
    get_groups_mobile: [group({ is_member: 'false' }), group({ is_member: 'true' })],
    updateMemberSettings: jsonReply({ data: { updateMemberSettings: { success: 1 } } }),
    join_group_query: jsonReply({ data: { joinGroupReq: { success: '1' } } }),
    create_group_query: jsonReply({ data: { addGroup: { success: '1' } } }),
  });
  const { current: groups } = await renderHookOnPage(() =>
    useGroups({ joined: false, searchTerm: '' }),
  );
  const visibleGroups = () =>
    groups.items.map((group) => `${group.groupId}${group.memberCount}`).join(' ');
  const loadCount = () =>
    backend.requests.filter(({ url }) => url.href.endsWith('viewall_query')).length;
  expect(visibleGroups()).toBe('a1 b1 c1');

  const rights = {
    adminControlPost: true,
    adminControlComment: true,
    memberControlPost: true,
    memberControlComment: true,
  };
  await run(updateMemberSettings, { groupId: 'a', ...rights });
  // The group still isn't joined, so it belongs in this list and just its card changes.
  await vi.waitFor(() => expect(visibleGroups()).toBe('a2 b1 c1'));
  await run(joinGroup, 'b');
  // The user is now a member of b, which removes it from the joinable groups. The load count of 1
  // proves that the list was not fetched again.
  await vi.waitFor(() => expect([visibleGroups(), loadCount()]).toEqual(['a2 c1', 1]));
  await run(createGroup, { ...emptyForm, groupIcon: '' });
  // The second list reply replaces everything, so a is back to 1 member and d appears.
  await vi.waitFor(() => expect([visibleGroups(), loadCount()]).toEqual(['a1 c1 d1', 2]));
});

it('refetches a group after a rejected request to join, since the user may already be a member', async () => {
  // The second list is empty on purpose: if the whole list were fetched again, a would vanish and
  // the last expectation would fail.
  new MemoryBackend({
    search_viewall_query: [list('a', 'b'), list()],
    get_groups_mobile: group({ is_member: 'true' }),
    join_group_query: jsonReply({ data: { joinGroupReq: { success: '0' } } }),
  });
  const { current: groups } = await renderHookOnPage(() =>
    useGroups({ joined: false, searchTerm: '' }),
  );
  await expect(run(joinGroup, 'b')).rejects.toThrow(RejectedException);
  // Although the request was rejected, the fetched group says that the user is a member, so b is
  // removed.
  await vi.waitFor(() => expect(groups.items.map(({ groupId }) => groupId)).toEqual(['a']));
});

it('lists a group as joinable after the user has left it, even if this update arrives late', async () => {
  // Holds back the reply for a single group until the test has switched lists.
  const canRespond = new Observable(false);
  const respondLater = async () => {
    await canRespond.waitUntil(Boolean);
    return group({ is_member: 'false' });
  };
  new MemoryBackend({
    search_viewall_query: [list('a', 'b'), list('b', 'c')],
    get_groups_mobile: respondLater,
  });
  const page = await renderHookOnPage(() => {
    const [joined, show] = useState(true);
    return { groups: useGroups({ joined, searchTerm: '' }), show };
  });
  // Starts to fetch b while the user's own groups are shown. The switch to the joinable groups
  // below happens before the reply.
  groupUpdates.reload('b');
  await act(async () => page.current.show(false));
  await act(async () => canRespond.set(true));
  // The late reply must be judged by the current filter. With the earlier one, joined would be
  // true, b would count as out of place, and only c would remain.
  expect(page.current.groups.items.map(({ groupId }) => groupId)).toEqual(['b', 'c']);
});
