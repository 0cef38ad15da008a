import { beforeEach, expect, it, vi } from 'vitest';
import { lost, MemoryBackend, reply } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { CommonBloc } from '#/core/state/commonBloc';
import { PostDetailsEntity } from '#/models/feed/records';
import { GroupDetailsEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { memoryPage } from '#/navigation/memoryPage';
import { FeedBloc } from './feedBloc';
import {
  FeedGetDeletePost,
  FeedGroupGiven,
  FeedGroupJoinEvent,
  FeedGroupRequested,
  FeedPageInitiated,
  FeedPageRefresh,
  FeedPostClap,
  FeedPostRemoveItem,
  FeedPostUpdateItem,
  PostDeleted,
  PostOutlineSeen,
  SetRecommended,
} from './feedEvents';
import { listHandlers } from './list/listHandlers';
import { postHandlers } from './postHandlers';

beforeEach(() => {
  for (const level of ['info', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
});

const posts = ['a', 'b', 'c'].map((post_id) => ({
  post_id,
  clap_count: 4,
  poll_id: `poll of ${post_id}`,
}));
const companyFeed = reply({ data: { fetchRelevantFeeds: { data: posts } } });
const groupFeed = reply({ data: { feeds: { post_details: posts.slice(1) } } });
const everybody = new GroupDetailsEntity({ groupId: 'all', isMember: true });

type Answers = ConstructorParameters<typeof MemoryBackend>[0];

async function openFeed(answers: Answers = {}) {
  const backend = new MemoryBackend({ fetch_relevant_feeds: companyFeed, ...answers });
  const bloc = new FeedBloc(listHandlers, postHandlers);
  bloc.commonBloc = memoryPage();
  await bloc.add(new FeedPageInitiated());
  await bloc.add(new FeedGroupGiven({ groupDetails: everybody }));
  const shown = () => bloc.posts.items.map(({ postId }) => postId).join('');
  const whole = () => bloc.posts.items.filter((post) => post instanceof PostDetailsEntity);
  const claps = () => whole().map(({ clapCount }) => clapCount);
  return { backend, bloc, shown, whole, claps };
}

it('shows what is recommended, everything, or one group whose details are still to come', async () => {
  const group = { group_id: 'g1', is_member: 'true' };
  const { backend, bloc, shown } = await openFeed({
    feed_query_feeds: groupFeed,
    group_query: reply({ data: { getSpecificGroup: { group_details: group } } }),
  });
  await bloc.add(new SetRecommended({ isRecommended: true }));
  expect(shown()).toBe('abc');
  await bloc.add(new FeedPageInitiated({ groupId: 'g1' }));
  await bloc.add(new FeedGroupRequested());
  expect(shown()).toBe('bc');
  expect(bloc.state).toMatchObject({ isGroupLoading: false, groupDetails: { groupId: 'g1' } });

  const page = { offset: 0, limit: 10 };
  expect(backend.bodies).toMatchObject([
    { variables: { ...page, noFilterApplied: true } },
    { query: 'feed.query.fetch_relevant_feeds', variables: page },
    { variables: { ...page, group_id: 'g1', group_type: 'group', update: true } },
    { query: 'feed.query.group_query' },
  ]);
  expect(backend.bodies[1]).not.toHaveProperty('variables.noFilterApplied');
});

const agreed = (isClapped: boolean) =>
  reply({ data: { clap_on_post: { success: 1, is_clapped: String(isClapped) } } });

it.each([
  { what: 'counts a clap', answers: [agreed(true)], taps: [true], sent: [true], count: 5 },
  {
    what: 'tells the service of the latest wish only',
    answers: [agreed(true), agreed(false)],
    taps: [true, false, true, false],
    sent: [true, false],
    count: 4,
  },
  {
    what: 'takes back what the service refuses',
    answers: [reply({ data: { clap_on_post: { success: 0 } } })],
    taps: [true],
    sent: [true],
    count: 4,
  },
  {
    what: 'takes back what gets lost',
    answers: [lost('connectionLost')],
    taps: [true],
    sent: [true],
    count: 4,
  },
])('$what', async ({ answers, taps, sent, count }) => {
  const { backend, bloc, whole, claps } = await openFeed({ clap_on_post: answers });
  const runs = taps.map((value) => {
    const [, post] = whole();
    const run = bloc.add(new FeedPostClap({ post, value }));
    expect(claps()).toEqual([4, value ? 5 : 4, 4]);
    return run;
  });
  await Promise.all(runs);
  expect(claps()).toEqual([4, count, 4]);
  expect(whole()[1]?.pollId).toBe('poll of b');
  expect(backend.bodies.slice(1)).toMatchObject(
    sent.map((clapCheck) => ({ variables: { clapCheck, post_id: 'b' } })),
  );
});

it('takes back in the list what is refused after the page of the post was left', async () => {
  const { bloc, whole, claps } = await openFeed({
    clap_on_post: [reply({ data: { clap_on_post: { success: 0 } } })],
  });
  const page = new FeedBloc(postHandlers);
  const postItem = whole()[1];
  page.emit({ postItem });
  const clap = page.add(new FeedPostClap({ post: postItem, value: true }));
  await bloc.add(new FeedPostUpdateItem({ post: page.state.postItem }));
  page.close();
  expect(claps()).toEqual([4, 5, 4]);
  await clap;
  expect(claps()).toEqual([4, 4, 4]);
});

it('claps once when the user tries again with the network back', async () => {
  const { backend, bloc, whole, claps } = await openFeed({ clap_on_post: agreed(true) });
  const page = new CommonBloc();
  const triedAgain = new Promise((resolve) => {
    page.present = ({ doOnRetry }) => {
      expect(claps()).toEqual([4, 4, 4]);
      backend.network.change('wifi');
      resolve(doOnRetry?.());
    };
  });
  bloc.commonBloc = page;
  backend.network.change('none');
  void bloc.add(new FeedPostClap({ post: whole()[1], value: true }));
  await triedAgain;
  expect(claps()).toEqual([4, 5, 4]);
  expect(backend.requests).toHaveLength(2);
});

it('loses two neighbours that are deleted in a row, tells of each once, and keeps what may not go', async () => {
  const gone = reply({ data: { deletePost: { success: 1, message: 'Gone' } } });
  const refused = reply({ data: { deletePost: { success: 0, message: 'Not yours' } } });
  const { bloc, shown } = await openFeed({ deletePostQuery: [gone, gone, refused] });
  const told: object[] = [];
  bloc.announcements.listen((announcement) => told.push(announcement));

  for (const postId of ['a', 'b', 'c']) await bloc.add(new FeedGetDeletePost({ postId }));
  expect(shown()).toBe('c');
  expect(told).toEqual(['a', 'b'].map((postId) => new PostDeleted({ postId, message: 'Gone' })));
  expect(appNavigator().notice.value?.message).toBe('Not yours');
});

it('follows what has become of a post on its own page, without asking anew', async () => {
  const { backend, bloc, shown, whole, claps } = await openFeed();
  const [post] = whole();
  await bloc.add(new FeedPostUpdateItem({ post: post?.copyWith({ clapCount: 9 }) }));
  await bloc.add(new FeedPostRemoveItem({ postId: 'b' }));
  expect([shown(), claps()]).toEqual(['ac', [9, 4]]);
  expect(backend.requests).toHaveLength(1);
});

it('knows after joining what a member may do', async () => {
  const group = { group_id: 'all', is_member: 'true' };
  const { bloc } = await openFeed({
    join_group_query: reply({ data: { joinGroupReq: { success: '1', message: 'Welcome' } } }),
    group_query: reply({ data: { getSpecificGroup: { group_details: group } } }),
  });
  bloc.emit({ groupDetails: everybody.copyWith({ isMember: false }) });
  await bloc.add(new FeedGroupJoinEvent());
  expect(bloc.state.groupDetails.isMember).toBe(true);
  expect(appNavigator().notice.value?.message).toBe('Welcome');
});

it('asks again for a group that could not be loaded with its posts', async () => {
  const group = { group_id: 'g1', is_member: 'true' };
  const { bloc } = await openFeed({
    feed_query_feeds: groupFeed,
    group_query: [
      reply({}, { status: 500 }),
      reply({ data: { getSpecificGroup: { group_details: group } } }),
    ],
  });
  await bloc.add(new FeedGroupGiven());
  await bloc.add(new FeedPageInitiated({ groupId: 'g1' }));
  await bloc.add(new FeedGroupRequested());
  expect(bloc.state).toMatchObject({ isGroupLoading: false, groupDetails: { groupId: '' } });
  await bloc.add(new FeedPageRefresh());
  expect(bloc.state.groupDetails.groupId).toBe('g1');
});

it('begins with the recommended posts where the company has them', async () => {
  const { bloc } = await openFeed();
  await preferences().set('show_relevant_feeds', true);
  await bloc.add(new FeedPageInitiated());
  expect(bloc.state.isRecommended).toBe(true);
});

it('keeps but the outline of posts far back, and brings back what is seen again', async () => {
  const feed = (from: number, to: number) => {
    const ids = Array.from({ length: to - from }, (_, place) => ({ post_id: `${from + place}` }));
    return reply({ data: { fetchRelevantFeeds: { data: ids } } });
  };
  const again = (postDetails: object[]) =>
    reply({ data: { fetchFeedPost: { success: 1, post_details: postDetails } } });
  const { bloc, whole } = await openFeed({
    fetch_relevant_feeds: [feed(0, 302), feed(302, 310)],
    feed_query: [again([{ post_id: '0' }]), again([])],
  });
  await bloc.posts.loadMore();
  expect([bloc.posts.items.length, whole().length]).toEqual([310, 308]);
  await bloc.add(new PostOutlineSeen({ postId: '0' }));
  await bloc.add(new PostOutlineSeen({ postId: '1' }));
  expect([bloc.posts.items.length, whole().length]).toEqual([309, 309]);
});
