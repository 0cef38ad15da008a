/*
 * Checks how the bloc orders the user's groups, depending on whether the user belongs to the
 * visible one.
 */
import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { GroupListEntity } from '#/models/groups/records';
import { GroupSelectionPageInitiated, GroupSwitchBloc } from './groupSwitchBloc';

const runners = { groupId: 'run', groupName: 'Runners' };

it.each([
  ['a member', { ...runners, userType: 'member' }, ['run', 'all']],
  ['a guest', { ...runners, userType: 'notmember' }, ['all', 'run']],
  ['a user whose group is still loading', {}, ['all', 'run']],
])(
  'lists the visible group first only if the user belongs to it: %s',
  async (_, visibleGroup, expected) => {
    // `run` comes second here, so finding it first shows that the bloc moved it. The expected
    // lists also prove that it isn't listed twice.
    const result = [{ group_id: 'all' }, { group_id: 'run' }];
    new MemoryBackend({ group_menu_list: jsonReply({ data: { group: { result } } }) });
    // The bloc skips all loading without the permission for groups.
    await preferences().set('group_access', true);
    const bloc = new GroupSwitchBloc();
    const selectedGroupListEntity = new GroupListEntity(visibleGroup);
    await bloc.add(new GroupSelectionPageInitiated({ selectedGroupListEntity }));
    expect(bloc.state.myGroupList.map(({ groupId }) => groupId)).toEqual(expected);
  },
);
