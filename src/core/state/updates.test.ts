/*
 * Checks that news told on one channel reach the views that follow it, and that a late answer
 * can't bring back what is out of date. The first test connects two lists and a page to one
 * `Updates`. The others hold back an answer by keeping its `resolve`, and let something else
 * happen before they release it.
 */
import { expect, it, vi } from 'vitest';
import { Refusal } from '#/core/failures/refusal';
import { PaginationHelper } from '#/core/paging/paginationHelper';
import { integer, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AnswerBloc, AnswerState } from './answerBloc';
import { Updates } from './updates';

class Post extends record('Post', { id: text(), claps: integer() }) {}

it('news of one thing reach every list and page that shows it, without a call', async () => {
  const posts = new Updates<Post, 'id'>('id');
  const load = vi.fn(async ({ page }: { page: number }) =>
    page === 0 ? ['a', 'b'].map((id) => new Post({ id })) : [],
  );
  // A reload for any other place leaves these lists alone.
  const shows = (place: string) => place === 'here';
  const lists = [0, 1].map(() => new PaginationHelper(load, { follows: posts, shows }));
  const page = new AnswerBloc(async (id: string) => new Post({ id }), { follows: posts });
  const stops = [...lists, page].map(({ follower }) => posts.follow(follower));
  await Promise.all([...lists.map((list) => list.open()), page.open('b')]);

  posts.change('b', { claps: 7 });
  posts.remove('a');
  for (const list of lists) expect(list.items).toEqual([new Post({ id: 'b', claps: 7 })]);
  expect(page.state.value).toEqual(new Post({ id: 'b', claps: 7 }));

  posts.reload('elsewhere');
  // The two calls are those of the two `open` calls.
  expect(load).toHaveBeenCalledTimes(2);
  stops[1]?.();
  posts.reload('here');
  await vi.waitFor(() => expect(lists[0]?.items).toHaveLength(2));
  // Only the first list still follows, so it loads 'a' and 'b' again, while this one keeps just
  // 'b'.
  expect(lists[1]?.items).toHaveLength(1);
});

it('what has gone while a list was loading does not come back with the answer', async () => {
  let answer = (_: readonly Post[]) => {};
  const list = new PaginationHelper<Post>(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
    { idOf: ({ id }) => id },
  );
  const loaded = list.open();
  // Removed after the request and before its answer, which still contains 'a'.
  list.remove('a');
  answer(['a', 'b'].map((id) => new Post({ id })));
  await loaded;
  expect(list.items.map(({ id }) => id)).toEqual(['b']);
});

it('an answer leaves the screen with its question, and a late one to an older question stays away', async () => {
  let answerFirst = (_: Post) => {};
  const first = new Promise<Post>((resolve) => {
    answerFirst = resolve;
  });
  const refused = new Refusal('Gone');
  // 'a' stays unanswered until `answerFirst` is called, and 'b' is refused at once.
  const page = new AnswerBloc((id: string) => (id === 'a' ? first : Promise.reject(refused)));
  const opened = page.open('a');
  await page.open('b');
  answerFirst(new Post({ id: 'a' }));
  await opened;
  // The late post for 'a' neither appears as a value nor replaces the failure of 'b'.
  expect(page.state).toEqual(new AnswerState({ isLoading: false, loadFailure: refused }));
});
