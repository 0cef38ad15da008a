// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { lost, MemoryBackend, reply } from '#/core/network/memoryBackend';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { editableText } from '#/core/rich-text/editableText';
import { Mention, Mentionable, MentionText } from '#/core/rich-text/mentionText';
import { person, sampleMessage } from '#/core/rich-text/sampleMessage';
import { unfinishedWork } from '#/core/session/unfinishedWork';
import { ImageType } from '#/models/enumerations';
import { createPost, editPost } from '#/models/feed/operations';
import { Attachment, PostDetailsEntity } from '#/models/feed/records';
import { GetThumbnailModel, LocalFilesEntity } from '#/models/media/records';
import { appNavigator } from '#/navigation/appNavigator';
import { answerYes } from '#/navigation/memoryPage';
import { onPage } from '#/navigation/onPage';
import type { Draft } from '#/shared/compose/draft';
import { AttachmentsBloc, AttachmentsState } from '#/shared/compose/files/attachmentsBloc';
import { LinkPreviewBloc } from '#/shared/compose/links/linkPreviewBloc';
import { addVideos } from './addVideos';
import { usePublish } from './usePublish';
import { changedPost, newPost } from './writtenPost';

const ann = new Mentionable({ trigger: '@', id: '7', name: 'Ann', email: 'ann@x' });
const everybody = new Mentionable({ trigger: '@', id: '', name: '@Group' });
const care = new Mentionable({ trigger: '#', id: '3', name: '#care' });
const message = new MentionText({
  text: '@Ann #care @Group',
  mentions: [
    new Mention({ start: 0, of: ann }),
    new Mention({ start: 5, of: care }),
    new Mention({ start: 11, of: everybody }),
  ],
});
const link = new GetThumbnailModel({
  title: 'A walk',
  url: 'https://x.example/walk',
  images: ['https://x.example/a.png?for=you'],
});
const film = {
  name: 'dance.mp4',
  src: 'https://s.example/dance.mp4?versionId=3',
  type: 'video/mp4',
};
const draftOf = (draft: Partial<Draft>): Draft => ({
  message: new MentionText(),
  files: new AttachmentsState(),
  link: new GetThumbnailModel(),
  ...draft,
});
const done = { data: { feedPost: { success: 1, message: 'Out' }, feedEditPost: { success: 1 } } };

it('sends a new post with whom and what it names, and its files instead of its link', async () => {
  const backend = new MemoryBackend({ feed_post_query: reply(done) });
  const files = new AttachmentsState({
    mediaList: [
      new LocalFilesEntity({ path: 'blob:1', uploadAuthId: 'u1' }),
      new LocalFilesEntity({ type: ImageType.gif, path: 'https://gifs.example/1.gif?for=you' }),
    ],
    videoAttachments: [new Attachment(film)],
  });
  await run(createPost, newPost(draftOf({ message, files, link }), 'g'));
  await run(createPost, newPost(draftOf({ link }), 'g'));
  const input = { type: 'post', greetings: [], group_id: 'g', group_type: 'group' };
  expect(backend.bodies).toMatchObject([
    {
      variables: {
        feed_input: { ...input, tags: ['7', '3'], group_tag: true, thumbnail: {} },
        auth_uploads: ['u1'],
        attachments: [{ src: 'https://gifs.example/1.gif', name: '', type: 'image/gif' }, film],
      },
    },
    {
      variables: {
        feed_input: {
          ...input,
          tags: [],
          group_tag: false,
          thumbnail: { title: 'A walk', url: link.url, images: 'https://x.example/a.png' },
        },
      },
    },
  ]);
});

it('keeps the form of a post from the website', async () => {
  const backend = new MemoryBackend({ feed_edit_query: reply(done) });
  const before = sampleMessage(
    { text: 'Our plan', type: 'header-one' },
    { text: 'Thank you Ann', marks: [['Ann', person('Ann', '7')]] },
  );
  const item = new PostDetailsEntity({ postId: 'p', message: before });
  const unchanged = editableText(before);
  for (const text of [unchanged.text, `${unchanged.text}!`]) {
    const draft = draftOf({ message: unchanged.changedTo(text) });
    await run(editPost, changedPost(draft, item, 'g'));
  }
  const sent = backend.bodies
    .map((body) => (body as { variables: { feed_input?: Record<string, unknown> } }).variables)
    .flatMap(({ feed_input }) => feed_input ?? []);
  expect(sent).toMatchObject([
    { post_id: 'p', tags: ['7'], message: before },
    { post_id: 'p', tags: ['7'], message: expect.stringMatching(/header-one.*Thank you Ann!/) },
  ]);
});

it.each([
  ['page stays beside', 'link', link.url],
  ['film makes room for', 'Video', undefined],
])('the %s a file that is added to its post', (_, type, url) => {
  const files = new AttachmentsState({
    mediaList: [new LocalFilesEntity({ path: 'blob:1', uploadAuthId: 'u1' })],
  });
  const draft = draftOf({ link: link.copyWith({ type }), files });
  expect(changedPost(draft, new PostDetailsEntity(), 'g').thumbnail).toEqual(
    url ? expect.objectContaining({ url }) : {},
  );
});

it.each([
  ['is there', { post_id: 'new', group_id: 'g' }, 1],
  ['stood there before', { post_id: 'old', group_id: 'g' }, 0],
  ['stands in another group', { post_id: 'new', group_id: 'h' }, 0],
  ['has files that were not sent', { post_id: 'new', group_id: 'g', attachments: [film] }, 0],
])('after a lost answer, a post that %s is told as such', async (_, found, timesTold) => {
  const draft = draftOf({ message });
  const own = { ...found, message: JSON.stringify(newPost(draft, 'g').body) };
  const posts = (...data: object[]) => reply({ data: { disscusionOnGroup: { data } } });
  const backend = new MemoryBackend({
    disscusionOnGroup: [posts({ post_id: 'old' }), posts(own, { post_id: 'old' })],
    feed_post_query: lost('connectionLost'),
  });
  await preferences().set('user_id', '42');
  const onPublished = vi.fn();
  const writing = { draft, complete: async () => ({ ...draft, link }), place: 'a new post' };
  const page = await onPage(() => usePublish(writing, 'g', onPublished));
  for (let press = 1; press <= 2; press++) {
    await act(async () => void page.now[0]());
    await vi.waitFor(() =>
      expect(appNavigator().popups.top ?? onPublished.mock.lastCall).toBeTruthy(),
    );
    await act(async () => appNavigator().popups.top?.close());
  }
  const sent = backend.requests.filter(({ address }) => address.href.endsWith('feed_post_query'));
  expect(String(sent[0]?.body)).toContain(link.url);
  expect([sent.length, onPublished.mock.calls.length]).toEqual([1, timesTold]);
  expect(String(backend.requests[0]?.body)).toContain('"created_by":42');
});

it('a post that is sent on has nothing to do with a new one that may have arrived', async () => {
  new MemoryBackend({ feed_post_query: reply(done) });
  const draft = draftOf({ message });
  const attempt = { lost: { given: newPost(draft, 'g'), before: [] } };
  unfinishedWork().keep('attempt: a new post', attempt);
  const onPublished = vi.fn();
  const writing = { draft, complete: async () => draft, place: undefined };
  const page = await onPage(() => usePublish(writing, 'h', onPublished));
  await act(() => page.now[0]());
  expect(onPublished).toHaveBeenCalledWith('Out');
  expect(unfinishedWork().find('attempt: a new post')).toBe(attempt);
});

it('a film from elsewhere takes the place of the files only if the user agrees', async () => {
  new MemoryBackend({});
  const filesBloc = new AttachmentsBloc({ photoQuality: 50, attachments: [new Attachment(film)] });
  const linkBloc = new LinkPreviewBloc();
  vi.spyOn(appNavigator(), 'push').mockResolvedValue({ getThumbnailModel: link } as never);
  const refuse = () => appNavigator().popups.top?.close();
  for (const [answer, url] of [[refuse, ''] as const, [answerYes, link.url] as const]) {
    const added = addVideos({ filesBloc, linkBloc });
    await vi.waitFor(() => expect(appNavigator().popups.top).toBeDefined());
    answer();
    await added;
    expect(linkBloc.state.getThumbnailModel.url).toBe(url);
    expect(filesBloc.state.isEmpty).toBe(url !== '');
  }
});
