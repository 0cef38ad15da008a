// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { createPost, deletePost, fetchFeedPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import { PostDetailsEntity } from '#/models/feed/records';
import { joinGroup } from '#/models/groups/operations';
import { renderHookOnPage } from '#/navigation/testing/renderHookOnPage';
import { useFeed } from './useFeed';

/**
 * The id is all that these tests look at.
 */
const postsOf = (...ids: string[]) => ids.map((post_id) => ({ post_id }));
const companyFeed = (...ids: string[]) =>
  jsonReply({ data: { fetchRelevantFeeds: { data: postsOf(...ids) } } });
/**
 * Leaves out 'a', so that the visible ids show whether the posts came from the group or the
 * company.
 */
const groupFeed = jsonReply({ data: { feeds: { post_details: postsOf('b', 'c') } } });

async function openFeed(groupId?: string) {
  const feed = await renderHookOnPage(() => useFeed(groupId));
  // Reads the hook's current value at each call, so it follows later renders. The posts a, b and c
  // give 'abc'.
  const visibleIds = () => feed.current.posts.items.map(({ postId }) => postId).join('');
  // Leaves out the outlines, which are not instances of PostDetailsEntity.
  const getFullPosts = () =>
    feed.current.posts.items.filter((post) => post instanceof PostDetailsEntity);
  return { feed, visibleIds, getFullPosts };
}

it('shows all posts, recommended posts or the posts of a group', async () => {
  const backend = new MemoryBackend({
    fetch_relevant_feeds: companyFeed('a', 'b', 'c'),
    feed_query_feeds: groupFeed,
  });
  // No preference is set here, so the feed opens on all updates and the recommended posts are
  // requested only after the switch.
  const { feed, visibleIds } = await openFeed();
  await act(async () => feed.current.selectTab('recommended'));
  expect(visibleIds()).toBe('abc');
  expect((await openFeed('g1')).visibleIds()).toBe('bc');

  const page = { offset: 0, limit: 10 };
  // The array must match in length too, so this also proves that a list which isn't visible sends
  // no request of its own.
  expect(backend.sentBodies).toMatchObject([
    { variables: { ...page, noFilterApplied: true } },
    { query: 'feed.query.fetch_relevant_feeds', variables: page },
    { variables: { ...page, group_id: 'g1', group_type: 'group', update: true } },
  ]);
  // toMatchObject accepts extra properties, so the missing flag needs its own check.
  expect(backend.sentBodies[1]).not.toHaveProperty('variables.noFilterApplied');
});

it('starts with the recommended posts if the company has enabled them', async () => {
  new MemoryBackend({ fetch_relevant_feeds: [companyFeed('a'), companyFeed('b')] });
  // Has to come before the feed opens, because useFeed reads the permission only for its initial
  // state.
  await preferences().set('show_relevant_feeds', true);
  const { feed, visibleIds } = await openFeed();
  expect(feed.current.tab).toBe('recommended');
  // The replies are used in turn: 'a' on opening, 'b' on refreshing.
  await act(() => feed.current.refresh());
  expect(visibleIds()).toBe('b');
});

it('shows the cached posts of the other tab when offline', async () => {
  // Third in line, so a request sent on switching back fails, and the 'a' expected at the end can
  // only come from the list that the first tab kept.
  const rejection = jsonReply({}, { status: 500 });
  new MemoryBackend({ fetch_relevant_feeds: [companyFeed('a'), companyFeed('b'), rejection] });
  const { feed, visibleIds } = await openFeed();
  await act(async () => feed.current.selectTab('recommended'));
  expect(visibleIds()).toBe('b');
  await act(async () => feed.current.selectTab('all_updates'));
  expect(visibleIds()).toBe('a');
});

const successReply = { success: 1, message: 'Done' };

it('updates the list after changes elsewhere, and refetches it only if there are new posts', async () => {
  const backend = new MemoryBackend({
    fetch_relevant_feeds: companyFeed('a', 'b', 'c'),
    feed_query_feeds: groupFeed,
    deletePostQuery: jsonReply({ data: { deletePost: successReply } }),
    feed_post_query: jsonReply({ data: { feedPost: successReply } }),
    join_group_query: jsonReply({ data: { joinGroupReq: { success: '1' } } }),
  });
  // Both lists are open at once and have sent one request each, which is where the counts below
  // start.
  const [company, group] = [await openFeed(), await openFeed('g1')];
  const requestCounts = () => {
    const queries = backend.sentBodies.map((body) => (body as { query: string }).query);
    return ['fetch_relevant_feeds', 'feed_query_feeds'].map(
      (name) => queries.filter((query) => query.endsWith(name)).length,
    );
  };
  await run(deletePost, 'b');
  // The deleted post leaves both lists, 'abc' becoming 'ac' and 'bc' becoming 'c', while the
  // counts stay at 1.
  expect([company.visibleIds(), group.visibleIds(), ...requestCounts()]).toEqual(['ac', 'c', 1, 1]);

  const draft = { body: {}, tags: [], thumbnail: {}, authUploads: [], attachments: [] };
  // The new post belongs to g2, so the company's list refetches and its count rises to 2, but the
  // list of g1 stays at 1.
  await run(createPost, { ...draft, groupId: 'g2', groupTag: false });
  // The refetch isn't part of what run waits for, so the result is polled. 'b' is back because the
  // backend repeats its first reply.
  await vi.waitFor(() => expect([company.visibleIds(), ...requestCounts()]).toEqual(['abc', 2, 1]));
  // Joining g1 concerns both lists, which brings the counts from 2 and 1 to 3 and 2.
  await run(joinGroup, 'g1');
  await vi.waitFor(() => expect([group.visibleIds(), ...requestCounts()]).toEqual(['bc', 3, 2]));
});

it('reduces posts far back in the list to outlines, and restores them when they are loaded again', async () => {
  // The end is exclusive: feed(0, 302) holds the ids '0' to '301'.
  const feed = (from: number, to: number) =>
    companyFeed(...Array.from({ length: to - from }, (_, index) => `${from + index}`));
  const postReply = (postDetails: object[]) =>
    jsonReply({ data: { fetchFeedPost: { success: 1, post_details: postDetails } } });
  // The second reply to feed_query has no post, as for one that has been deleted.
  new MemoryBackend({
    fetch_relevant_feeds: [feed(0, 302), feed(302, 310)],
    feed_query: [postReply([{ post_id: '0' }]), postReply([])],
  });
  const { feed: page, getFullPosts } = await openFeed();
  const { posts } = page.current;
  await posts.loadMore();
  // 302 and 8 posts make 310, of which the first two, '0' and '1', are now outlines.
  expect([posts.items.length, getFullPosts().length]).toEqual([310, 308]);
  // A partial update leaves the outline as it is, since it can't make a complete post of it.
  postUpdates.change('1', { isClapped: true });
  await run(fetchFeedPost, '0');
  await run(fetchFeedPost, '1');
  // Post '0' is whole again and '1' is gone, so all of the remaining 309 are full posts.
  expect([posts.items.length, getFullPosts().length]).toEqual([309, 309]);
});
