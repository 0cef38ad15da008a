import { expect, it, vi } from 'vitest';
import { RejectedException } from '#/core/failures/rejectedException';
import { PaginationHelper } from '#/core/paging/paginationHelper';
import { integer, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AnswerBloc, AnswerState } from '../state/answerBloc';
import { UpdateChannel } from './updateChannel';

class Post extends record('Post', { id: string(), claps: integer() }) {}

it('updates every list and page that shows an item, without refetching', async () => {
  const posts = new UpdateChannel<Post, 'id'>('id');
  const load = vi.fn(async ({ page }: { page: number }) =>
    page === 0 ? ['a', 'b'].map((id) => new Post({ id })) : [],
  );
  const isAffectedBy = (changedId: string) => changedId === 'here';
  const lists = [0, 1].map(() => new PaginationHelper(load, { updatedBy: posts, isAffectedBy }));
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

it('does not show an item that was removed while the list was loading', async () => {
  let response = (_: readonly Post[]) => {};
  const list = new PaginationHelper<Post>(
    () =>
      new Promise((resolve) => {
        response = resolve;
      }),
    { idOf: ({ id }) => id },
  );
  const listLoaded = list.open();
  list.remove('a');
  response(['a', 'b'].map((id) => new Post({ id })));
  await listLoaded;
  expect(list.items.map(({ id }) => id)).toEqual(['b']);
});

it('clears the value when the input changes, and ignores a late response to the old input', async () => {
  let resolveFirst = (_: Post) => {};
  const firstResponse = new Promise<Post>((resolve) => {
    resolveFirst = resolve;
  });
  const rejection = new RejectedException('Gone');
  const page = new AnswerBloc((id: string) =>
    id === 'a' ? firstResponse : Promise.reject(rejection),
  );
  const pageLoaded = page.open('a');
  await page.open('b');
  resolveFirst(new Post({ id: 'a' }));
  await pageLoaded;
  expect(page.state).toEqual(new AnswerState({ isLoading: false, loadFailure: rejection }));
});
