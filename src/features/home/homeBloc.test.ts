import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import type { HttpRequest } from '#/core/network/transport';
import { Observable } from '#/core/observable';
import { preferences } from '#/core/preferences/preferences';
import { appNavigator } from '#/navigation/appNavigator';
import { HomeBloc } from './homeBloc';
import {
  GetSuperAdminDataApi,
  GroupOutdated,
  InitOrChangeGroup,
  NotificationPageInitiated,
} from './records';

const rejection = jsonReply({ error: { message: 'Not now' } }, { status: 500 });
const group = (details: object) =>
  jsonReply({ data: { getSpecificGroup: { group_details: details } } });

const storedGroup = () => ({
  home: preferences().get('is_home_tab_selected'),
  group: preferences().get('selected_group_id'),
  name: preferences().get('selected_group_name'),
  own: preferences().get('groupID'),
});

it('shows the main group as "Home", and a selected group by its name', async () => {
  const defaultGroup = { group_id: 'all', group_name: 'Everyone', group_type: 'Default' };
  const runners = { group_id: 'run', group_name: 'Runners', group_type: 'open' };
  const backend = new MemoryBackend({
    group_query: [group(defaultGroup), group(defaultGroup), group(runners), rejection],
  });
  const bloc = new HomeBloc();

  await bloc.add(new InitOrChangeGroup());
  expect(bloc.state).toMatchObject({ isDefaultGroup: true, changeGroupLoading: false });
  expect(storedGroup()).toEqual({ home: true, group: 'all', name: 'Everyone', own: 'all' });

  await bloc.add(new InitOrChangeGroup({ groupId: 'all' }));
  expect(bloc.state).toMatchObject({ isDefaultGroup: false, shouldFetchGroupSpecificFeed: true });

  await bloc.add(new InitOrChangeGroup({ groupId: 'run' }));
  const selectedRunners = { home: false, group: 'run', name: 'Runners', own: 'all' };
  expect(storedGroup()).toEqual(selectedRunners);

  // Simulate the group sheet, which stores "Home" before its group has loaded.
  await preferences().set('is_home_tab_selected', true);
  await bloc.add(new InitOrChangeGroup());
  expect(bloc.state).toMatchObject({ changeGroupLoading: false, groupDetails: { groupId: 'run' } });
  expect(storedGroup()).toEqual(selectedRunners);

  backend.network.change('none');
  await bloc.add(new InitOrChangeGroup({ groupId: 'read' }));
  expect(bloc.state.groupDetails.groupId).toBe('run');
  await bloc.add(new InitOrChangeGroup());
  expect(bloc.state).toMatchObject({ isDefaultGroup: true, groupDetails: { groupId: 'all' } });
  expect(storedGroup()).toMatchObject({ home: true, group: 'all' });
});

it('updates the permissions after the user has joined the visible group', async () => {
  const defaultGroup = { group_id: 'all', is_member: 'false' };
  const backend = new MemoryBackend({
    group_query: [group(defaultGroup), group({ ...defaultGroup, is_member: 'true' })],
  });
  const bloc = new HomeBloc();
  await bloc.add(new InitOrChangeGroup());
  expect(bloc.state.groupDetails.isMember).toBe(false);
  await bloc.add(new GroupOutdated({ groupId: 'another' }));
  await bloc.add(new GroupOutdated({ groupId: 'all' }));
  expect(bloc.state.groupDetails.isMember).toBe(true);
  expect(backend.requests).toHaveLength(2);
});

it.each([
  ['has left the selected group', 'run', 'all'],
  ['was removed from the selected group', '', 'run'],
])('shows the current state after the user %s', async (_, groupId, expectedId) => {
  const runners = { group_id: 'run', is_member: 'true' };
  const respondLater = group({ ...runners, is_member: 'false' });
  new MemoryBackend({ group_query: [group(runners), respondLater, group({ group_id: 'all' })] });
  const bloc = new HomeBloc();
  await bloc.add(new InitOrChangeGroup({ groupId: 'run' }));
  await bloc.add(new GroupOutdated({ groupId }));
  expect(bloc.state.groupDetails).toMatchObject({ groupId: expectedId, isMember: false });
});

it('keeps the newly selected group if an update of the previous one arrives', async () => {
  const canRespond = new Observable(false);
  const respondLater = async () => {
    await canRespond.waitUntil(Boolean);
    return group({ group_id: 'run' });
  };
  const runners = group({ group_id: 'run', is_member: 'true' });
  new MemoryBackend({ group_query: [runners, respondLater, group({ group_id: 'read' })] });
  const bloc = new HomeBloc();
  await bloc.add(new InitOrChangeGroup({ groupId: 'run' }));
  const update = bloc.add(new GroupOutdated({ groupId: 'run' }));
  await bloc.add(new InitOrChangeGroup({ groupId: 'read' }));
  canRespond.set(true);
  await update;
  expect(bloc.state).toMatchObject({ shouldFetchGroupSpecificFeed: true });
});

it('shows the group that was selected last, regardless of the order of the responses', async () => {
  let sendSlowResponse = () => {};
  const slowResponse = new Promise<void>((resolve) => {
    sendSlowResponse = resolve;
  });
  const response = async ({ body }: HttpRequest) => {
    const { group_id } = JSON.parse(String(body)).variables;
    if (group_id === 'slow') await slowResponse;
    return group({ group_id: group_id || 'all', group_name: group_id });
  };
  new MemoryBackend({ group_query: response });
  const bloc = new HomeBloc();
  const pick = (groupId: string) => bloc.add(new InitOrChangeGroup({ groupId }));
  await pick('');
  const homeState = bloc.state;
  const slow = pick('slow');
  await pick('');
  expect(bloc.state).toEqual(homeState);
  await pick('quick');
  sendSlowResponse();
  await slow;
  expect(bloc.state.groupDetails.groupId).toBe('quick');
  expect(storedGroup()).toMatchObject({ group: 'quick', name: 'quick' });
});

it('keeps both counts if one request fails', async () => {
  const unviewedReply = (count: number) => jsonReply({ data: { unviewedNotification: count } });
  new MemoryBackend({
    notif_unviewed_count: [unviewedReply(4), unviewedReply(5)],
    recommendation_count: [jsonReply({ data: { recommendationCount: 2 } }), rejection],
  });
  const bloc = new HomeBloc();
  await bloc.add(new NotificationPageInitiated());
  await bloc.add(new NotificationPageInitiated());
  expect(bloc.state).toMatchObject({ notificationCount: 4, recommendationCount: 2 });
});

it.each([
  ['Super Admin', true],
  ['super admin', false],
  ['', false],
])('returns whether the role "%s" must finish the setup: %s', async (role, isPending) => {
  const user = { access_role_name: role };
  new MemoryBackend({
    user_profile: jsonReply({ data: { fetchUserDetailByIdEncoded: { data: [user] } } }),
    check_onboarding_status: jsonReply({ data: { checkOnboardingStatus: { total_step: 5 } } }),
  });
  await preferences().set('is_setup_pending', !isPending);
  await new HomeBloc().add(new GetSuperAdminDataApi({ whichApi: 'init' }));
  expect(preferences().get('is_setup_pending')).toBe(isPending);
});

it.each([
  ['sent link', 'Sent', 'Sent'],
  ['sent link', '', undefined],
  ['Sent link', 'Sent', undefined],
])(
  'the event "%s" with the response "%s" shows the toast: %s',
  async (whichApi, message, expectedText) => {
    new MemoryBackend({
      send_link_on_email: jsonReply({ data: { sendLogInLinkOnMail: { success: 1, message } } }),
    });
    await new HomeBloc().add(new GetSuperAdminDataApi({ whichApi }));
    expect(appNavigator().toast.value?.message).toBe(expectedText);
  },
);
