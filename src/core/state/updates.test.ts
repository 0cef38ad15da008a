import { expect, it, vi } from 'vitest';
import { Refusal } from '#/core/failures/refusal';
import { PaginationHelper } from '#/core/paging/paginationHelper';
import { integer, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AnswerBloc, AnswerState } from './answerBloc';
import { Updates } from './updates';

class Post extends record('Post', { id: text(), claps: integer() }) {}

it('news of one thing reach every list and page that shows it, without a call', async () => {
  const posts = new Updates<Post>(({ id }) => id);
  const load = vi.fn(async ({ page }: { page: number }) =>
    page === 0 ? ['a', 'b'].map((id) => new Post({ id })) : [],
  );
  const [list, other] = [0, 1].map(() => new PaginationHelper(load, { follows: posts }));
  const page = new AnswerBloc(async (id: string) => new Post({ id }), { follows: posts });
  await Promise.all([list?.refresh(), other?.refresh(), page.open('b')]);

  posts.change('b', (post) => post.copyWith({ claps: 7 }));
  posts.remove('a');
  expect(list?.items).toEqual([new Post({ id: 'b', claps: 7 })]);
  expect(other?.items).toEqual(list?.items);
  expect(page.state.value).toEqual(new Post({ id: 'b', claps: 7 }));
  expect(load).toHaveBeenCalledTimes(2);

  posts.reload();
  await vi.waitFor(() => expect(list?.items).toHaveLength(2));
});

it('an answer leaves the screen with its question, and a late one to an older question stays away', async () => {
  let answerFirst = (_: Post) => {};
  const first = new Promise<Post>((resolve) => {
    answerFirst = resolve;
  });
  const refused = new Refusal('Gone');
  const page = new AnswerBloc((id: string) => (id === 'a' ? first : Promise.reject(refused)));
  const opened = page.open('a');
  await page.open('b');
  answerFirst(new Post({ id: 'a' }));
  await opened;
  expect(page.state).toEqual(new AnswerState({ isLoading: false, loadFailure: refused }));
});
