/*
 * Tests clapping and deleting on two lists that contain the same posts, from the tap to the
 * request, the lists and the toast. `openPages` prepares a backend with fixed replies, both lists
 * and a guard that runs actions for a test page. Changes reach the lists through `postUpdates`, so
 * a test can act on one list and expect the same in the other.
 */
import { expect, it, vi } from 'vitest';
import { jsonReply, MemoryBackend, type MockReplies } from '#/core/network/memoryBackend';
import { PaginationHelper } from '#/core/paging/paginationHelper';
import { runGuarded } from '#/core/state/runGuarded';
import type { Guard } from '#/core/state/useGuard';
import { postUpdates } from '#/models/feed/postUpdates';
import { PostDetailsEntity } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { confirmOpenDialog, createTestPage } from '#/navigation/testing/testPage';
import { setClap } from './clap';
import { askToDelete } from './postActions';

/** Opens two lists of the same posts, which must stay in sync. */
async function openPages(replies: MockReplies) {
  const backend = new MemoryBackend(replies);
  // The posts don't come from the backend, so its recorded requests contain only what the tested
  // actions send. The empty second page ends the paging.
  const load = async ({ page }: { page: number }) =>
    page > 0
      ? []
      : ['a', 'b', 'c'].map(
          (postId) => new PostDetailsEntity({ postId, clapCount: 4, pollId: `poll of ${postId}` }),
        );
  const lists = [0, 1].map(() => new PaginationHelper(load, { updatedBy: postUpdates }));
  for (const list of lists) {
    await list.open();
    postUpdates.subscribe(list.subscriber);
  }
  const [list, other] = lists as [PaginationHelper<PostDetailsEntity>, (typeof lists)[number]];
  const claps = () => {
    // Each look at the counts also checks that the lists are still in sync.
    expect(other.items).toEqual(list.items);
    return list.items.map(({ clapCount }) => clapCount);
  };
  const page = createTestPage();
  const guard: Guard = (task, options = {}) =>
    runGuarded({ name: 'Page', commonBloc: page }, task, options);
  // The post is read when the task runs, so a second tap or a retry passes its current state and
  // not the one from the start.
  const clapB = (value: boolean) => guard(() => setClap(list.items[1] as PostDetailsEntity, value));
  return { backend, list, claps, clapB, page, guard };
}

/**
 * The backend gives the flag as text, 'true' or 'false', not as a boolean.
 */
const clapReply = (isClapped: boolean) =>
  jsonReply({ data: { clap_on_post: { success: 1, is_clapped: String(isClapped) } } });

it.each([
  { what: 'counts a clap', answers: [clapReply(true)], taps: [true], sent: [true], count: 5 },
  {
    what: 'sends only the latest state after several taps',
    answers: [clapReply(true), clapReply(false)],
    taps: [true, false, true, false],
    sent: [true, false],
    count: 4,
  },
  {
    what: 'rolls back a rejected clap, and shows why',
    answers: [jsonReply({ data: { clap_on_post: { success: 0, message: 'It is gone' } } })],
    taps: [true],
    sent: [true],
    count: 4,
    toast: 'It is gone',
    isRefetched: true,
  },
  {
    what: 'rolls back a clap if the response is lost',
    answers: [jsonReply({}, { status: 502 })],
    taps: [true],
    sent: [true],
    count: 4,
    isRefetched: true,
  },
  {
    what: 'refetches the post after a lost response, even if the user has removed the clap again',
    answers: [jsonReply({}, { status: 502 })],
    taps: [true, false],
    sent: [true],
    count: 4,
    isRefetched: true,
  },
])('$what', async ({ answers, taps, sent, count, toast, isRefetched }) => {
  const { backend, list, claps, clapB } = await openPages({ clap_on_post: answers });
  for (const value of taps) {
    // Not awaited, so that all taps happen while the first request is in flight. For the taps
    // true, false, true, false, the count shows 5, 4, 5, 4, but the first request has already
    // taken the value true. When its reply arrives, the wanted state is false, so a second request
    // sends that, and the two taps in between are never sent.
    void clapB(value);
    expect(claps()).toEqual([4, value ? 5 : 4, 4]);
  }
  const expectedRequests = sent.map((clapCheck) => ({ variables: { clapCheck, post_id: 'b' } }));
  // After a failure, the post is refetched, because the clap may have been saved.
  if (isRefetched) expectedRequests.push({ variables: { post_id: 'b' } } as never);
  await vi.waitFor(() => {
    expect(backend.sentBodies).toMatchObject(expectedRequests);
    expect(claps()).toEqual([4, count, 4]);
    // Cases without a `toast` expect that none is shown.
    expect(appNavigator().toast.value?.message).toBe(toast);
  });
  // `applyClap` returns only the two clap fields, so this checks that they are merged into the
  // post and don't replace it.
  expect(list.items[1]?.pollId).toBe('poll of b');
});

it('claps once if the user retries after reconnecting', async () => {
  const { backend, claps, clapB, page } = await openPages({ clap_on_post: clapReply(true) });
  const triedAgain = new Promise((resolve) => {
    // Plays the user who sees the failure. The clap must be rolled back by then, and the network
    // returns before the retry. `resolve` gets the promise of the retry, so `triedAgain` settles
    // only once that has finished.
    page.showFailure = ({ doOnRetry }) => {
      expect(claps()).toEqual([4, 4, 4]);
      backend.network.change('wifi');
      resolve(doOnRetry?.());
    };
  });
  backend.network.change('none');
  void clapB(true);
  await triedAgain;
  expect(claps()).toEqual([4, 5, 4]);
  // The attempt without a network isn't among the requests, so the only one is the retry.
  expect(backend.requests).toHaveLength(1);
});

it('removes two neighboring posts that are deleted in a row, but not one whose deletion is rejected', async () => {
  const deletedReply = jsonReply({ data: { deletePost: { success: 1, message: 'Gone' } } });
  const rejection = jsonReply({ data: { deletePost: { success: 0, message: 'Not yours' } } });
  // The replies are used in this order, so the third deletion is the rejected one.
  const { list, guard } = await openPages({
    deletePostQuery: [deletedReply, deletedReply, rejection],
  });
  const messages: string[] = [];
  const { toast: currentToast } = appNavigator();
  currentToast.subscribe(() => {
    const toast = currentToast.value;
    if (!toast) return;
    messages.push(toast.message);
    currentToast.remove(toast);
  });
  const ids = () => list.items.map(({ postId }) => postId).join('');

  for (const remainingIds of ['bc', 'c', 'c']) {
    // Each round takes the post that is first by then: a, b and finally c, which stays.
    askToDelete(list.items[0] as PostDetailsEntity, { guard, closePage: () => {} });
    confirmOpenDialog();
    await vi.waitFor(() => expect(ids()).toBe(remainingIds));
  }
  // The third round expects "c" both before and after its deletion, so its wait can end at once.
  // This one lasts until the rejection has been shown.
  await vi.waitFor(() => expect(messages).toEqual(['Gone', 'Gone', 'Not yours']));
});
