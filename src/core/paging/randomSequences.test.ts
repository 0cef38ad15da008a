/*
 * Drives a paged list and a page with one post through random action sequences against a simulated
 * backend, and checks that both end up showing what it holds. Each request waits in a queue: one
 * step runs its task on the backend's posts, and a later one delivers or loses the response, so
 * responses can be outdated or out of order. The list and the page receive updates through one
 * shared channel. The order of actions depends on the seed, and time moves only when the test
 * advances the fake timers, so a failing seed can be replayed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import type { PageRequest } from '#/core/operations/operation';
import { boolean, integer, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AnswerBloc } from '#/core/state/answerBloc';
import { trackRequest } from '#/core/updates/inFlightRequest';
import { nextTimestamp, recordMutation } from '#/core/updates/logicalClock';
import { UpdateChannel } from '#/core/updates/updateChannel';
import { PaginationHelper } from './paginationHelper';

class Post extends record('Post', {
  id: string(),
  name: string(),
  isClapped: boolean(),
  clapCount: integer(),
}) {}

/**
 * Counts relative to the post it receives, so applying it twice doesn't count twice: an unclapped
 * post with 2 claps gets 2 + 1 - 0 = 3, and a second time 3 + 1 - 1 = 3.
 */
const withClap =
  (value: boolean) =>
  ({ isClapped, clapCount }: Post) => ({
    isClapped: value,
    clapCount: clapCount + Number(value) - Number(isClapped),
  });

/** Returns random functions whose results depend only on the seed. */
function createRandom(seed: number) {
  let state = seed;
  const randomIndex = (length: number) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixedBits = Math.imul(state ^ (state >>> 15), 1 | state);
    mixedBits ^= mixedBits + Math.imul(mixedBits ^ (mixedBits >>> 7), 61 | mixedBits);
    // Without `>>> 0` the bits could be negative, and so could the index. A length of 0 gives NaN,
    // so `pick` returns `undefined` for an empty array despite its type.
    return ((mixedBits ^ (mixedBits >>> 14)) >>> 0) % length;
  };
  return { randomIndex, pick: <T>(items: readonly T[]) => items[randomIndex(items.length)] as T };
}

interface PendingRequest {
  isProcessed: boolean;
  /** Processes the request in the backend. The response may arrive much later. */
  readonly process: () => void;
  readonly respond: () => void;
  readonly fail: () => void;
}

/**
 * Simulates a backend with posts, and an app that shows them in a list and one of them on a page.
 */
function simulate(seed: number) {
  const { randomIndex, pick } = createRandom(seed);
  let count = 0;
  const write = () => new Post({ id: `${++count}`, name: 'a', clapCount: randomIndex(3) });
  let posts = Array.from({ length: 5 + randomIndex(30) }, write);
  const requests: PendingRequest[] = [];
  const send = <T>(task: () => T) =>
    new Promise<T>((resolve, reject) => {
      let result: T;
      const request: PendingRequest = {
        isProcessed: false,
        // The result is fixed here, not in `respond`, so a response shows the posts as they were
        // when the backend handled the request. `respond` must therefore come after this.
        process() {
          request.isProcessed = true;
          result = task();
        },
        respond: () => resolve(result),
        // Also used for requests that were already processed. The backend then has the change
        // although the app sees an error.
        fail: () => reject(new RemoteException(RemoteExceptionKind.noInternet)),
      };
      requests.push(request);
    });
  const end = (request: PendingRequest, isLost: boolean) => {
    requests.splice(requests.indexOf(request), 1);
    if (isLost) request.fail();
    else request.respond();
  };
  // Builds a new array and a new post instead of changing them in place, so responses that still
  // wait for delivery keep the old values.
  const edit = (id: string, change: (post: Post) => object) => {
    posts = posts.map((post) => (post.id === id ? post.copyWith(change(post)) : post));
  };

  const updates = new UpdateChannel<Post, 'id'>('id');
  // The offset is older than the slice. If a post is added on top after the first page, the one at
  // index 3 moves to index 4, and the request for offset 4 returns it again.
  const load = ({ offset }: PageRequest<void>) => send(() => posts.slice(offset, offset + 4));
  const list = new PaginationHelper<Post>(load, { updatedBy: updates });
  const fetchPost = (id: string) =>
    trackRequest(async (inFlight) => {
      const post = await send(() => posts.find((post) => post.id === id));
      inFlight.publish(() => (post ? updates.change(id, post) : updates.remove(id)));
      return post as Post;
    });
  const page = new AnswerBloc(fetchPost, { updatedBy: updates });
  for (const { subscriber } of [list, page]) updates.subscribe(subscriber);
  let isStale = false;
  const refetch = () => {
    void page.refetch();
    return list.refetch().catch(() => {
      isStale = true;
    });
  };
  let firstVisible = 0;
  list.trackVisibleRange(() => {
    // Removals can leave `firstVisible` beyond the end. With 5 items and `firstVisible` 7, both
    // ends become 4; with an empty list, both become -1.
    const lastVisible = Math.min(firstVisible + 2, list.items.length - 1);
    return {
      first: Math.min(firstVisible, lastVisible),
      last: lastVisible,
      isAtStart: firstVisible === 0,
      isCovered: false,
    };
  });

  /** The user's claps by post, without those that failed. */
  const claps = new Map<string, boolean>();
  const revertedClaps: string[] = [];
  const checkClaps = () => {
    for (const { id, isClapped } of list.items) {
      if (claps.has(id) && claps.get(id) !== isClapped) revertedClaps.push(id);
    }
  };
  // Allows one running action per post, so that two overlapping edits can't leave the expected
  // result open.
  const busyPosts = new Set<string>();
  const onRandomPost = (task: (post: Post) => Promise<unknown>) => () => {
    const post = pick(list.items);
    if (!post || busyPosts.has(post.id)) return;
    busyPosts.add(post.id);
    void task(post).finally(() => busyPosts.delete(post.id));
  };

  const userActions = {
    clap: onRandomPost(async ({ id, isClapped }) => {
      // Set before the optimistic change, since `checkClaps` runs on list updates and would
      // compare the new state with the previous clap.
      claps.set(id, !isClapped);
      const confirm = updates.changeOptimistically(id, withClap(!isClapped));
      try {
        await send(() => edit(id, withClap(!isClapped)));
        confirm();
      } catch {
        claps.delete(id);
        confirm();
        updates.change(id, withClap(isClapped));
        // The lost request may have reached the backend, so undoing the clap locally may be wrong.
        // Only the stored post tells; if it can't be loaded either, everything is refetched.
        await fetchPost(id).catch(refetch);
      }
    }),
    rename: onRandomPost(async ({ id }) => {
      const name = `${randomIndex(1000)}`;
      await send(() => edit(id, () => ({ name }))).then(
        () => updates.change(id, { name }),
        () => refetch(),
      );
    }),
    remove: onRandomPost(async ({ id }) => {
      const remove = () => {
        posts = posts.filter((post) => post.id !== id);
      };
      const sentAt = nextTimestamp();
      await send(remove).then(
        () => {
          recordMutation(sentAt);
          updates.remove(id);
        },
        () => refetch(),
      );
    }),
    write: () => {
      posts = [write(), ...posts];
      void refetch();
    },
    read: () => void page.open(pick(posts)?.id ?? ''),
    scroll: () => {
      firstVisible = randomIndex(list.items.length + 1);
      void list.loadMore();
    },
    top: () => {
      firstVisible = 0;
    },
    refetch: () => void refetch(),
    retry: () => void list.retry(),
    // Requests are processed in the order they were sent, but `respond` picks any processed one,
    // so responses overtake each other.
    process: () => requests.find(({ isProcessed }) => !isProcessed)?.process(),
    respond: () => {
      const processedRequests = requests.filter(({ isProcessed }) => isProcessed);
      if (processedRequests.length > 0) end(pick(processedRequests), false);
    },
    lose: () => {
      if (requests.length > 0 && randomIndex(3) === 0) end(pick(requests), true);
    },
  };
  const otherUsersActions = [
    () => edit(pick(posts)?.id, () => ({ name: `${randomIndex(1000)}` })),
    () => edit(pick(posts)?.id, ({ clapCount }) => ({ clapCount: clapCount + 1 })),
    () => {
      posts = [write(), ...posts];
    },
    () => {
      // Removes the fourth post. With fewer posts, `posts[3]` is `undefined` and all of them stay.
      posts = posts.filter((post) => post !== posts[3]);
    },
  ];

  const finishRequests = async () => {
    await vi.advanceTimersByTimeAsync(1);
    // A delivered response may trigger further requests, so this runs until the queue is empty.
    // The limit turns an endless chain into a failure.
    for (let count = 0; requests[0]; count++) {
      if (count > 200) throw new Error('The app never stops sending requests');
      if (!requests[0].isProcessed) requests[0].process();
      end(requests[0], false);
      await vi.advanceTimersByTimeAsync(1);
    }
  };
  return {
    userActions,
    otherUsersActions,
    finishRequests,
    list,
    page,
    refetch,
    checkClaps,
    revertedClaps,
    pick,
    randomIndex,
    posts: () => posts,
    isStale: () => isStale,
  };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  ['one user', false],
  ['several users', true],
])(
  'after random changes by %s, failures and late responses, the app shows what the backend has',
  async (_, hasOthers) => {
    for (let seed = 1; seed <= 200; seed++) {
      const app = simulate(seed);
      const { userActions, otherUsersActions, list, finishRequests, pick, randomIndex } = app;
      const log: string[] = [];
      // Of these 17 names, `process` and `respond` occur three times each and `scroll` twice, so
      // that requests make progress between the other actions.
      const actionNames = [
        ...Object.keys(userActions),
        ...['process', 'respond', 'process', 'respond', 'scroll'],
      ];
      try {
        // Not awaited, since the response only arrives through `finishRequests`; awaiting it here
        // would block forever.
        void list.open();
        await finishRequests();
        list.list.subscribe(app.checkClaps);
        for (let step = 0; step < 40; step++) {
          if (hasOthers && randomIndex(6) === 0) pick(otherUsersActions)();
          else {
            const name = pick(actionNames) as keyof typeof userActions;
            log.push(name);
            userActions[name]();
          }
          await vi.advanceTimersByTimeAsync(1);
        }
        await finishRequests();
        // The app isn't told about changes by other users or missed by a failed refetch. In the
        // remaining runs it must match the backend without this extra refetch.
        if (hasOthers || app.isStale()) {
          void app.refetch();
          await finishRequests();
        }
        expect(app.revertedClaps).toEqual([]);
        const { items } = list;
        expect(items).toEqual(app.posts().slice(0, items.length));
        const { value: visiblePost } = app.page.state as { value?: Post };
        const storedPost = app.posts().find(({ id }) => id === visiblePost?.id);
        if (storedPost) expect(visiblePost).toEqual(storedPost);
        // Twenty pages of 4 hold 80 posts, enough for the 34 initial ones plus one for each of the
        // 40 steps.
        for (let pages = 0; pages < 20; pages++) {
          void list.loadMore();
          void list.retry();
          await finishRequests();
        }
        expect(list.list.value.status).toMatch(/completed|noItemsFound/);
        expect(list.items).toEqual(app.posts());
      } catch (error) {
        throw new Error(`Seed ${seed}: ${log.join(' ')}`, { cause: error });
      }
    }
  },
);
