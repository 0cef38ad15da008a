import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { lost, MemoryBackend, reply } from '#/core/network/memoryBackend';
import { pause } from '#/core/pause';
import { integer, list, nested, text } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { pathOf } from '#/platform/files';
import { askAhead } from './askAhead';
import { mutation, pagedQuery, payloadOf, query } from './operation';
import { run } from './run';

class Comment extends record('Comment', { id: integer('id'), text: text('text') }) {}
class Comments extends record('Comments', { comments: list(Comment, 'comments') }) {}
class CommentsReply extends record('CommentsReply', { data: nested(Comments, 'data') }) {}

const name = 'feed.query.comment_query';
const row = { tag: 'feed', query: name, reply: CommentsReply };
const fetchComments = pagedQuery({
  ...row,
  variables: (postId: string) => ({ post_id: postId }),
  result: (found) => found?.data?.comments ?? [],
});
const firstPage = { input: '12', offset: 0, page: 0 };

let lines: string[];

beforeEach(() => {
  lines = [];
  vi.spyOn(console, 'info').mockImplementation((line) => lines.push(line));
  vi.spyOn(console, 'error').mockImplementation((line) => lines.push(line));
});
afterEach(() => vi.restoreAllMocks());

it('asks for an operation and gives what it makes of the reply', async () => {
  const backend = new MemoryBackend({ [name]: reply({ data: { comments: [{ id: 1 }] } }) });
  expect(await run(fetchComments, firstPage)).toEqual([new Comment({ id: 1 })]);
  expect(backend.requests[0]?.address.pathname).toMatch(
    /\/chef\/api\/graph\/feed\/query\/feed\.query\.comment_query$/,
  );
  expect(backend.bodies).toEqual([
    { tag: 'feed', query: name, variables: { post_id: '12', offset: 0, limit: 10 } },
  ]);
  expect(lines.some((line) => line.includes('FutureUseCase Input: {input: 12'))).toBe(true);
  expect(lines.some((line) => line.includes('FutureUseCase Output: [Comment(id: 1'))).toBe(true);
});

it('fails whole when one value is of the wrong kind', async () => {
  const comments = [{ id: 1 }, { id: '2' }];
  new MemoryBackend({ [name]: reply({ data: { comments } }) });
  const failure = await run(fetchComments, firstPage).catch((error) => error);
  expect(failure).toBeInstanceOf(RemoteException);
  expect(failure.kind).toBe(RemoteExceptionKind.decodeError);
  expect(String(failure)).toContain('Comment.id: expected an integer, found a string');
});

it.each([{ data: null }, {}, [], null])('takes the reply %j as no result', async (json) => {
  new MemoryBackend({ [name]: reply(json) });
  expect(await run(fetchComments, firstPage)).toEqual([]);
});

it('fails when the reply lacks what the operation needs', async () => {
  new MemoryBackend({ [name]: reply({ data: {} }) });
  const toComment = mapper(Comment, Comment, {}, { needsReply: true });
  for (const result of [
    (found?: CommentsReply) => payloadOf(found, 'comments'),
    (found?: CommentsReply) => toComment(found?.data?.comments?.[0]),
  ]) {
    const strict = query<CommentsReply, unknown>({ ...row, result });
    await expect(run(strict)).rejects.toMatchObject({ kind: RemoteExceptionKind.decodeError });
  }
});

it('reads only the "data" of a wrapped reply', async () => {
  const json = { data: { comments: [] }, meta: { pagy_info: { next: 2 } } };
  new MemoryBackend({ [name]: reply(json) });
  const wrapped = query({
    tag: 'feed',
    query: name,
    reply: Comments,
    shape: 'dataJsonObject',
    result: (found) => found,
  });
  expect(await run(wrapped)).toEqual(new Comments({ comments: [] }));
});

it('sends a file along in a form', async () => {
  const backend = new MemoryBackend({ '/api/graph': reply({}) });
  const upload = mutation({ ...row, folder: 'feeds', result: () => true });
  const photo = pathOf(new Blob(['pixels']), 'Tür "A".JPG');
  await run(upload, undefined, { file: photo });

  const form = backend.requests[0]?.body as Blob;
  const headers = { 'content-type': backend.requests[0]?.headers['Content-Type'] ?? '' };
  const parts = await new Response(form, { headers }).formData();
  expect([...parts.keys()]).toEqual(['attachments', 'request_data', 'folder']);
  expect(parts.get('attachments')).toMatchObject({ name: 'Tür "A".JPG', type: 'image/jpeg' });
  expect(await (parts.get('attachments') as File).text()).toBe('pixels');
  expect(parts.get('request_data')).toBe(JSON.stringify({ tag: 'feed', query: name }));
  expect(parts.get('folder')).toBe('feeds');

  const gone = run(upload, undefined, { file: 'blob:gone#/photo.jpg' });
  await expect(gone).rejects.toBeInstanceOf(RemoteException);
  expect(backend.requests).toHaveLength(1);
});

it('takes the answer that was asked for ahead, however the page puts its question', async () => {
  const backend = new MemoryBackend({ [name]: reply({ data: { comments: [{ id: 1 }] } }) });
  askAhead(fetchComments, firstPage);
  await run(fetchComments, { ...firstPage, latest: [] });
  expect(backend.requests).toHaveLength(1);
  await run(fetchComments, firstPage);
  expect(backend.requests).toHaveLength(2);
});

it('asks anew where what was asked for ahead has failed by then', async () => {
  const answers = [reply('Busy', { status: 500 }), reply({ data: { comments: [{ id: 1 }] } })];
  new MemoryBackend({ [name]: answers });
  askAhead(fetchComments, firstPage);
  await pause(0);
  expect(await run(fetchComments, firstPage)).toHaveLength(1);
});

const webPage = new Headers({ 'content-type': 'text/html' });

class Deletion extends record('Deletion', {
  success: integer('success'),
  message: text('message'),
}) {}

it.each([
  ['done', reply({ success: 1 }), undefined],
  ['refused', reply({ success: 0, message: 'Not yours' }), Refusal],
  ['refused without a reason', reply({ success: 0 }), Refusal],
  ['without an answer', reply({ success: null }), OutcomeUnknown],
  ['not sent', lost('unreachable'), RemoteException],
  ['lost on the way', lost('connectionLost'), OutcomeUnknown],
  ['answered in a way that can’t be read', reply({ success: 'yes' }), OutcomeUnknown],
  ['taken by a proxy that shows its own page', { ...reply({}), headers: webPage }, OutcomeUnknown],
  ['cut short by the service', reply('Bad gateway', { status: 502 }), OutcomeUnknown],
  ['forbidden', reply({ message: 'No' }, { status: 403 }), RemoteException],
  ['forbidden in an unknown form', reply({ error: 'No' }, { status: 403 }), RemoteException],
])('a change is %s', async (_, answer, failure) => {
  vi.useFakeTimers();
  new MemoryBackend({ [name]: answer });
  const change = run(
    mutation({ tag: 'feed', query: name, reply: Deletion, result: (made) => made }),
  );
  const outcome = change.then(
    () => undefined,
    (error) => error.constructor,
  );
  await vi.runAllTimersAsync();
  expect(await outcome).toBe(failure);
  vi.useRealTimers();
});
