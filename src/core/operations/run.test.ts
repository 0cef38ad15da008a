/*
 * Drives queries and mutations through `run`, from the request body to the parsed result or the
 * type of the exception. Each test first constructs a `MemoryBackend` with canned replies, keyed
 * by query name or, for the upload, by path; `run` reaches it without being handed a reference.
 * The comment queries share `row` and `fetchComments`, while the mutation table declares its own
 * record. Console output is captured for each test, so log lines can be checked.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RejectedException } from '#/core/failures/rejectedException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { failWith, jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { integer, list, nested, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { sleep } from '#/core/sleep';
import { createFilePath } from '#/platform/files';
import { getReplyField, mutation, pagedQuery, query } from './operation';
import { prefetch } from './prefetch';
import { run } from './run';

class Comment extends record('Comment', { id: integer('id'), text: string('text') }) {}
class Comments extends record('Comments', { comments: list(Comment, 'comments') }) {}
class CommentsReply extends record('CommentsReply', { data: nested(Comments, 'data') }) {}

const name = 'feed.query.comment_query';
/**
 * Lacks `result`, so each operation that spreads it decides for itself how strictly it treats
 * missing parts.
 */
const row = { tag: 'feed', query: name, reply: CommentsReply };
const fetchComments = pagedQuery({
  ...row,
  variables: (postId: string) => ({ post_id: postId }),
  // The fallback makes this query lenient: a response without data or comments gives an empty list
  // instead of an error.
  result: (reply) => reply?.data?.comments ?? [],
});
const firstPage = { input: '12', offset: 0, page: 0 };

let lines: string[];

beforeEach(() => {
  lines = [];
  // The mocks also keep the log out of the test output. `lines` must be emptied before each test,
  // or a match could come from an earlier one.
  vi.spyOn(console, 'info').mockImplementation((line) => lines.push(line));
  vi.spyOn(console, 'error').mockImplementation((line) => lines.push(line));
});
afterEach(() => vi.restoreAllMocks());

it('sends the request, logs it and returns the result', async () => {
  const backend = new MemoryBackend({ [name]: jsonReply({ data: { comments: [{ id: 1 }] } }) });
  expect(await run(fetchComments, firstPage)).toEqual([new Comment({ id: 1 })]);
  expect(backend.requests[0]?.url.pathname).toMatch(
    /\/chef\/api\/graph\/feed\/query\/feed\.query\.comment_query$/,
  );
  // `page` isn't sent. The declaration's variables have no `offset` of their own, so the default
  // paging gives 0 + 0 = 0 and the limit 10.
  expect(backend.sentBodies).toEqual([
    { tag: 'feed', query: name, variables: { post_id: '12', offset: 0, limit: 10 } },
  ]);
  expect(lines.some((line) => line.includes('FutureUseCase Input: {input: 12'))).toBe(true);
  expect(lines.some((line) => line.includes('FutureUseCase Output: [Comment(id: 1'))).toBe(true);
});

it('fails if a value in the response has the wrong type', async () => {
  // One wrong `id` fails the whole response, although the first comment is valid.
  const comments = [{ id: 1 }, { id: '2' }];
  new MemoryBackend({ [name]: jsonReply({ data: { comments } }) });
  const failure = await run(fetchComments, firstPage).catch((error) => error);
  expect(failure).toBeInstanceOf(RemoteException);
  expect(failure.kind).toBe(RemoteExceptionKind.decodeError);
  expect(String(failure)).toContain('Comment.id: expected an integer, found a string');
});

it.each([{ data: null }, {}, [], null])(
  'returns an empty result for the response %j',
  async (json) => {
    new MemoryBackend({ [name]: jsonReply(json) });
    expect(await run(fetchComments, firstPage)).toEqual([]);
  },
);

it('fails if a required part of the response is missing', async () => {
  new MemoryBackend({ [name]: jsonReply({ data: {} }) });
  const toComment = mapper(Comment, Comment, {}, { isReplyRequired: true });
  // The first function throws in `getReplyField`. The second passes `undefined` to a mapper that
  // requires a reply. `run` reports both as a decode error.
  for (const result of [
    (reply?: CommentsReply) => getReplyField(reply, 'comments'),
    (reply?: CommentsReply) => toComment(reply?.data?.comments?.[0]),
  ]) {
    const strictQuery = query<CommentsReply, unknown>({ ...row, result });
    await expect(run(strictQuery)).rejects.toMatchObject({ kind: RemoteExceptionKind.decodeError });
  }
});

it('parses only the "data" of a response with paging details', async () => {
  const json = { data: { comments: [] }, meta: { pagy_info: { next: 2 } } };
  new MemoryBackend({ [name]: jsonReply(json) });
  // With this shape, `reply` describes the content of `data`, so the result is a `Comments`
  // without the wrapper, and `meta` is left out.
  const wrappedQuery = query({
    tag: 'feed',
    query: name,
    reply: Comments,
    shape: 'dataJsonObject',
    result: (reply) => reply,
  });
  expect(await run(wrappedQuery)).toEqual(new Comments({ comments: [] }));
});

it('uploads a file as a form', async () => {
  const backend = new MemoryBackend({ '/api/graph': jsonReply({}) });
  // The response is empty, yet the upload succeeds: `true` isn't an object, so `rejectionIn` finds
  // nothing to reject.
  const upload = mutation({ ...row, uploadFolder: 'feeds', result: () => true });
  // The name tests a non-ASCII letter and quotes. The blob has no type, so `image/jpeg` below has
  // to come from the upper-case extension.
  const photo = createFilePath(new Blob(['pixels']), 'Tür "A".JPG');
  await run(upload, undefined, { file: photo });

  const form = backend.requests[0]?.body as Blob;
  // The content type carries the boundary of the form, without which `formData` couldn't split the
  // body.
  const headers = { 'content-type': backend.requests[0]?.headers['Content-Type'] ?? '' };
  const parts = await new Response(form, { headers }).formData();
  expect([...parts.keys()]).toEqual(['attachments', 'request_data', 'folder']);
  expect(parts.get('attachments')).toMatchObject({ name: 'Tür "A".JPG', type: 'image/jpeg' });
  expect(await (parts.get('attachments') as File).text()).toBe('pixels');
  expect(parts.get('request_data')).toBe(JSON.stringify({ tag: 'feed', query: name }));
  expect(parts.get('folder')).toBe('feeds');

  // The form is built before the request is sent, so a file that can't be read leaves the count at
  // the one earlier upload.
  const missingFile = run(upload, undefined, { file: 'blob:gone#/photo.jpg' });
  await expect(missingFile).rejects.toBeInstanceOf(RemoteException);
  expect(backend.requests).toHaveLength(1);
});

it('uses a prefetched response once, also for an input that leads to the same variables', async () => {
  const backend = new MemoryBackend({ [name]: jsonReply({ data: { comments: [{ id: 1 }] } }) });
  prefetch(fetchComments, firstPage);
  // `latest` changes the input but not the variables, and the cache key is made from the user and
  // the variables. This run therefore takes the prefetched response, which removes it, and the
  // next run sends a request.
  await run(fetchComments, { ...firstPage, latest: [] });
  expect(backend.requests).toHaveLength(1);
  await run(fetchComments, firstPage);
  expect(backend.requests).toHaveLength(2);
});

it('sends the query again if the prefetch has failed', async () => {
  const replies = [
    jsonReply('Busy', { status: 500 }),
    jsonReply({ data: { comments: [{ id: 1 }] } }),
  ];
  new MemoryBackend({ [name]: replies });
  prefetch(fetchComments, firstPage);
  // Lets the failure arrive, which drops the prefetch from the cache. Without this pause, `run`
  // would be given the pending prefetch and fail with it.
  await sleep(0);
  expect(await run(fetchComments, firstPage)).toHaveLength(1);
});

const webPage = new Headers({ 'content-type': 'text/html' });

class Deletion extends record('Deletion', {
  success: integer('success'),
  message: string('message'),
}) {}

// The last column is the exact exception class, or `undefined` for success. `success: 0` counts as
// content, so it is a rejection even without a reason, whereas `success: null` says nothing and
// leaves the outcome unknown. Status 500 is ambiguous unless the body contains a status code; 403
// is a definite refusal whatever its body.
it.each([
  ['succeeds', jsonReply({ success: 1 }), undefined],
  ['is rejected', jsonReply({ success: 0, message: 'Not yours' }), RejectedException],
  ['is rejected without a reason', jsonReply({ success: 0 }), RejectedException],
  ['has an empty response', jsonReply({ success: null }), OutcomeUnknownException],
  ['was never sent', failWith('unreachable'), RemoteException],
  ['loses the connection', failWith('connectionLost'), OutcomeUnknownException],
  ['has an unreadable response', jsonReply({ success: 'yes' }), OutcomeUnknownException],
  ['gets the web page of a proxy', { ...jsonReply({}), headers: webPage }, OutcomeUnknownException],
  ['times out in a gateway', jsonReply('Bad gateway', { status: 502 }), OutcomeUnknownException],
  ['crashes in the backend', jsonReply('Server error', { status: 500 }), OutcomeUnknownException],
  [
    'is rejected with status 500',
    jsonReply({ error: { status_code: 500, message: 'No' } }, { status: 500 }),
    RemoteException,
  ],
  ['is forbidden', jsonReply({ message: 'No' }, { status: 403 }), RemoteException],
  [
    'is forbidden in an unknown format',
    jsonReply({ error: 'No' }, { status: 403 }),
    RemoteException,
  ],
])('throws the right exception if a mutation %s', async (_, response, exceptionType) => {
  // Must come before `run`, so that timers started by the request are fake and `runAllTimersAsync`
  // can finish them without real waiting.
  vi.useFakeTimers();
  new MemoryBackend({ [name]: response });
  // Not declared idempotent, so failures pass through the check that separates unknown outcomes
  // from definite ones.
  const change = run(
    mutation({ tag: 'feed', query: name, reply: Deletion, result: (createdItem) => createdItem }),
  );
  // Handles the rejection before the timers run, since it would otherwise be reported as
  // unhandled. Comparing constructors, unlike `toBeInstanceOf`, doesn't accept a subclass.
  const outcome = change.then(
    () => undefined,
    (error) => error.constructor,
  );
  await vi.runAllTimersAsync();
  expect(await outcome).toBe(exceptionType);
  vi.useRealTimers();
});
