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

const clapped =
  (value: boolean) =>
  ({ isClapped, clapCount }: Post) => ({
    isClapped: value,
    clapCount: clapCount + Number(value) - Number(isClapped),
  });

/** Chance that falls the same way for the same game. */
function dice(seed: number) {
  let state = seed;
  const roll = (sides: number) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) % sides;
  };
  return { roll, pick: <T>(from: readonly T[]) => from[roll(from.length)] as T };
}

interface Call {
  isServed: boolean;
  /** The service does what was asked; the answer may take much longer. */
  readonly serve: () => void;
  readonly answer: () => void;
  readonly fail: () => void;
}

/** A service with posts, and a phone that shows them in a list and one on a page of its own. */
function play(seed: number) {
  const { roll, pick } = dice(seed);
  let count = 0;
  const write = () => new Post({ id: `${++count}`, name: 'a', clapCount: roll(3) });
  let posts = Array.from({ length: 5 + roll(30) }, write);
  const calls: Call[] = [];
  const call = <T>(task: () => T) =>
    new Promise<T>((resolve, reject) => {
      let result: T;
      const call: Call = {
        isServed: false,
        serve() {
          call.isServed = true;
          result = task();
        },
        answer: () => resolve(result),
        fail: () => reject(new RemoteException(RemoteExceptionKind.noInternet)),
      };
      calls.push(call);
    });
  const end = (call: Call, isLost: boolean) => {
    calls.splice(calls.indexOf(call), 1);
    if (isLost) call.fail();
    else call.answer();
  };
  const edit = (id: string, change: (post: Post) => object) => {
    posts = posts.map((post) => (post.id === id ? post.copyWith(change(post)) : post));
  };

  const updates = new UpdateChannel<Post, 'id'>('id');
  const load = ({ offset }: PageRequest<void>) => call(() => posts.slice(offset, offset + 4));
  const list = new PaginationHelper<Post>(load, { updatedBy: updates });
  const fetchPost = (id: string) =>
    trackRequest(async (inFlight) => {
      const post = await call(() => posts.find((post) => post.id === id));
      inFlight.publish(() => (post ? updates.change(id, post) : updates.remove(id)));
      return post as Post;
    });
  const page = new AnswerBloc(fetchPost, { updatedBy: updates });
  for (const { subscriber } of [list, page]) updates.subscribe(subscriber);
  let isOutdated = false;
  const refetch = () => {
    void page.refetch();
    return list.refetch().catch(() => {
      isOutdated = true;
    });
  };
  let first = 0;
  list.trackVisibleRange(() => {
    const last = Math.min(first + 2, list.items.length - 1);
    return { first: Math.min(first, last), last, isAtStart: first === 0, isCovered: false };
  });

  /** What the user has tapped and nobody has refused. */
  const claps = new Map<string, boolean>();
  const takenBack: string[] = [];
  const watchTaps = () => {
    for (const { id, isClapped } of list.items) {
      if (claps.has(id) && claps.get(id) !== isClapped) takenBack.push(id);
    }
  };
  const busy = new Set<string>();
  const own = (task: (post: Post) => Promise<unknown>) => () => {
    const post = pick(list.items);
    if (!post || busy.has(post.id)) return;
    busy.add(post.id);
    void task(post).finally(() => busy.delete(post.id));
  };

  const moves = {
    clap: own(async ({ id, isClapped }) => {
      claps.set(id, !isClapped);
      const settle = updates.changeOptimistically(id, clapped(!isClapped));
      try {
        await call(() => edit(id, clapped(!isClapped)));
        settle();
      } catch {
        claps.delete(id);
        settle();
        updates.change(id, clapped(isClapped));
        await fetchPost(id).catch(refetch);
      }
    }),
    rename: own(async ({ id }) => {
      const name = `${roll(1000)}`;
      await call(() => edit(id, () => ({ name }))).then(
        () => updates.change(id, { name }),
        () => refetch(),
      );
    }),
    remove: own(async ({ id }) => {
      const remove = () => {
        posts = posts.filter((post) => post.id !== id);
      };
      const sentAt = nextTimestamp();
      await call(remove).then(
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
      first = roll(list.items.length + 1);
      void list.loadMore();
    },
    top: () => {
      first = 0;
    },
    refetch: () => void refetch(),
    retry: () => void list.retry(),
    serve: () => calls.find(({ isServed }) => !isServed)?.serve(),
    answer: () => {
      const served = calls.filter(({ isServed }) => isServed);
      if (served.length > 0) end(pick(served), false);
    },
    lose: () => {
      if (calls.length > 0 && roll(3) === 0) end(pick(calls), true);
    },
  };
  const others = [
    () => edit(pick(posts)?.id, () => ({ name: `${roll(1000)}` })),
    () => edit(pick(posts)?.id, ({ clapCount }) => ({ clapCount: clapCount + 1 })),
    () => {
      posts = [write(), ...posts];
    },
    () => {
      posts = posts.filter((post) => post !== posts[3]);
    },
  ];

  const settle = async () => {
    await vi.advanceTimersByTimeAsync(1);
    for (let asked = 0; calls[0]; asked++) {
      if (asked > 200) throw new Error('It never stops asking');
      if (!calls[0].isServed) calls[0].serve();
      end(calls[0], false);
      await vi.advanceTimersByTimeAsync(1);
    }
  };
  return {
    moves,
    others,
    settle,
    list,
    page,
    refetch,
    watchTaps,
    takenBack,
    pick,
    roll,
    posts: () => posts,
    isOutdated: () => isOutdated,
  };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  ['the user alone', false],
  ['others too', true],
])(
  'whatever changes, fails and comes late by %s: no tap is taken back, and in the end all agree',
  async (_, hasOthers) => {
    for (let seed = 1; seed <= 200; seed++) {
      const video = play(seed);
      const { moves, others, list, settle, pick, roll } = video;
      const log: string[] = [];
      const often = [...Object.keys(moves), 'serve', 'answer', 'serve', 'answer', 'scroll'];
      try {
        void list.open();
        await settle();
        list.list.subscribe(video.watchTaps);
        for (let turn = 0; turn < 40; turn++) {
          if (hasOthers && roll(6) === 0) pick(others)();
          else {
            const name = pick(often) as keyof typeof moves;
            log.push(name);
            moves[name]();
          }
          await vi.advanceTimersByTimeAsync(1);
        }
        await settle();
        if (hasOthers || video.isOutdated()) {
          void video.refetch();
          await settle();
        }
        expect(video.takenBack).toEqual([]);
        const { items } = list;
        expect(items).toEqual(video.posts().slice(0, items.length));
        const { value: read } = video.page.state as { value?: Post };
        const isThere = video.posts().find(({ id }) => id === read?.id);
        if (isThere) expect(read).toEqual(isThere);
        for (let pages = 0; pages < 20; pages++) {
          void list.loadMore();
          void list.retry();
          await settle();
        }
        expect(list.list.value.status).toMatch(/completed|noItemsFound/);
        expect(list.items).toEqual(video.posts());
      } catch (error) {
        throw new Error(`Game ${seed}: ${log.join(' ')}`, { cause: error });
      }
    }
  },
);
