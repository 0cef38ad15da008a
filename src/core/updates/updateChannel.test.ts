import { expect, it, vi } from 'vitest';
import { RejectedException } from '#/core/failures/rejectedException';
import { PaginationHelper } from '#/core/paging/paginationHelper';
import { integer, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AnswerBloc, AnswerState } from '../state/answerBloc';
import { UpdateChannel } from './updateChannel';

class Post extends record('Post', { id: string(), claps: integer() }) {}

it('news of one thing reach every list and page that shows it, without a call', async () => {
  const posts = new UpdateChannel<Post, 'id'>('id');
  const load = vi.fn(async ({ page }: { page: number }) =>
    page === 0 ? ['a', 'b'].map((id) => new Post({ id })) : [],
  );
  const includesPlace = (place: string) => place === 'here';
  const lists = [0, 1].map(() => new PaginationHelper(load, { updatedBy: posts, includesPlace }));
  const page = new AnswerBloc(async (id: string) => new Post({ id }), { updatedBy: posts });
  const cleanups = [...lists, page].map(({ subscriber }) => posts.subscribe(subscriber));
  await Promise.all([...lists.map((list) => list.open()), page.open('b')]);

  posts.change('b', { claps: 7 });
  posts.remove('a');
  for (const list of lists) expect(list.items).toEqual([new Post({ id: 'b', claps: 7 })]);
  expect(page.state.value).toEqual(new Post({ id: 'b', claps: 7 }));

  posts.reload('elsewhere');
  expect(load).toHaveBeenCalledTimes(2);
  cleanups[1]?.();
  posts.reload('here');
  await vi.waitFor(() => expect(lists[0]?.items).toHaveLength(2));
  expect(lists[1]?.items).toHaveLength(1);
});

it('what has gone while a list was loading does not come back with the answer', async () => {
  let response = (_: readonly Post[]) => {};
  const list = new PaginationHelper<Post>(
    () =>
      new Promise((resolve) => {
        response = resolve;
      }),
    { idOf: ({ id }) => id },
  );
  const loaded = list.open();
  list.remove('a');
  response(['a', 'b'].map((id) => new Post({ id })));
  await loaded;
  expect(list.items.map(({ id }) => id)).toEqual(['b']);
});

it('an answer leaves the screen with its question, and a late one to an older question stays away', async () => {
  let answerFirst = (_: Post) => {};
  const first = new Promise<Post>((resolve) => {
    answerFirst = resolve;
  });
  const rejected = new RejectedException('Gone');
  const page = new AnswerBloc((id: string) => (id === 'a' ? first : Promise.reject(rejected)));
  const opened = page.open('a');
  await page.open('b');
  answerFirst(new Post({ id: 'a' }));
  await opened;
  expect(page.state).toEqual(new AnswerState({ isLoading: false, loadFailure: rejected }));
});
