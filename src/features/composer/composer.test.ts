// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { failWith, jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { replayChanges } from '#/core/outbox/recordEdits';
import { releaseUnsentData } from '#/core/outbox/unsentData';
import { useDraft } from '#/core/outbox/useDraft';
import { preferences } from '#/core/preferences/preferences';
import { Mention, Mentionable, MentionText } from '#/core/rich-text/mentionText';
import { person, sampleMessage } from '#/core/rich-text/sampleMessage';
import { toEditableText } from '#/core/rich-text/toEditableText';
import { ImageType } from '#/models/enumerations';
import { Attachment, PostDetailsEntity, ThumbnailInfo } from '#/models/feed/records';
import { GetThumbnailModel, LocalFilesEntity } from '#/models/media/records';
import { appNavigator } from '#/navigation/appNavigator';
import { renderHookOnPage } from '#/navigation/testing/renderHookOnPage';
import { confirmOpenDialog } from '#/navigation/testing/testPage';
import { Content } from '#/shared/compose/content';
import { AttachmentsBloc, VideosAdded } from '#/shared/compose/files/attachmentsBloc';
import { AttachmentsState } from '#/shared/compose/files/attachmentsState';
import { LinkPreviewBloc, LinkPreviewState } from '#/shared/compose/links/linkPreviewBloc';
import { toLinkCard } from '#/shared/compose/links/toLinkCard';
import { fromEditorContent, fromStoredMessage } from '#/shared/compose/messageContent';
import { useMessageEdit } from '#/shared/compose/useMessageEdit';
import { addVideos } from './addVideos';
import { newPost, postEdit } from './submissions';
import { newPostContent, usePublish } from './usePublish';

const ann = new Mentionable({ trigger: '@', id: '7', name: 'Ann', email: 'ann@x' });
/**
 * This mention has no id of its own. The first test expects it as `group_tag: true`, while `tags`
 * holds just the ids 7 and 3.
 */
const groupMention = new Mentionable({ trigger: '@', id: '', name: '@Group' });
const coreValue = new Mentionable({ trigger: '#', id: '3', name: '#care' });
const message = new MentionText({
  text: '@Ann #care @Group',
  mentions: [
    new Mention({ start: 0, of: ann }),
    new Mention({ start: 5, of: coreValue }),
    new Mention({ start: 11, of: groupMention }),
  ],
});
/**
 * The image has a query so that the first test can check that `newPostContent` removes it.
 */
const link = new GetThumbnailModel({
  title: 'A walk',
  url: 'https://x.example/walk',
  images: ['https://x.example/a.png?for=you'],
});
/**
 * The query of this `src` has to survive: the first test expects the video unchanged, although the
 * GIF next to it loses its query.
 */
const video = {
  name: 'dance.mp4',
  src: 'https://s.example/dance.mp4?versionId=3',
  type: 'video/mp4',
};
const linkTo = (page: GetThumbnailModel) => new LinkPreviewState({ card: toLinkCard(page) });
/**
 * Contains the answers to both operations, so the same reply serves new posts and edits.
 */
const successReply = {
  data: { feedPost: { success: 1, message: 'Out' }, feedEditPost: { success: 1 } },
};

it('sends a new post with its mentions, and with its files instead of its link', async () => {
  const backend = new MemoryBackend({ feed_post_query: jsonReply(successReply) });
  const files = new AttachmentsState({
    mediaList: [
      new LocalFilesEntity({ path: 'blob:1', uploadAuthId: 'u1' }),
      new LocalFilesEntity({ type: ImageType.gif, path: 'https://gifs.example/1.gif?for=you' }),
    ],
    videoAttachments: [new Attachment(video)],
  });
  // `send` ignores the ids of earlier posts, which only `verify` reads, so an empty list will do.
  await newPost.send(newPostContent(new Content({ message, files, link: linkTo(link) }), 'g'), []);
  await newPost.send(newPostContent(new Content({ link: linkTo(link) }), 'g'), []);
  const input = { type: 'post', greetings: [], group_id: 'g', group_type: 'group' };
  // `toMatchObject` ignores extra fields in objects, but arrays must have the same length. This
  // therefore also checks that there were exactly two requests, in this order.
  expect(backend.sentBodies).toMatchObject([
    {
      variables: {
        feed_input: { ...input, tags: ['7', '3'], group_tag: true, thumbnail: {} },
        auth_uploads: ['u1'],
        attachments: [{ src: 'https://gifs.example/1.gif', name: '', type: 'image/gif' }, video],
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

it('keeps the formatting of a post that was written on the website', async () => {
  const backend = new MemoryBackend({ feed_edit_query: jsonReply(successReply) });
  const before = sampleMessage(
    { text: 'Our plan', type: 'header-one' },
    { text: 'Thank you Ann', marks: [['Ann', person('Ann', '7')]] },
  );
  const currentPost = fromStoredMessage(new PostDetailsEntity({ groupId: 'g', message: before }));
  const unchangedText = toEditableText(before);
  // The first pass saves the text as it was and expects the stored message back. The second adds
  // "!" and expects a new message that still has the heading style.
  for (const text of [unchangedText.text, `${unchangedText.text}!`]) {
    const content = new Content({ message: unchangedText.withText(text) });
    await postEdit.save('p', fromEditorContent(content, 'g', before), currentPost);
  }
  // Bodies without a `feed_input` turn into an empty array, which `flatMap` drops, so that only
  // the edits are compared.
  const sentBodies = backend.sentBodies
    .map((body) => (body as { variables: { feed_input?: Record<string, unknown> } }).variables)
    .flatMap(({ feed_input }) => feed_input ?? []);
  expect(sentBodies).toMatchObject([
    { post_id: 'p', tags: ['7'], message: before },
    { post_id: 'p', tags: ['7'], message: expect.stringMatching(/header-one.*Thank you Ann!/) },
  ]);
});

it('counts a photo as saved only once it has replaced the old one with the same name', () => {
  const photoAt = (src: string) =>
    fromStoredMessage(
      new PostDetailsEntity({ attachments: [new Attachment({ name: 'image.jpg', src })] }),
    );
  const before = photoAt('https://x.example/1');
  const mediaList = [new LocalFilesEntity({ path: 'blob:2#/image.jpg', uploadAuthId: 'u2' })];
  const content = new Content({ files: new AttachmentsState({ mediaList }) });
  // The first version is the post as the edit found it. The second has the upload instead, under
  // the same file name, so the name alone can't tell whether the photo has been replaced.
  const versions = [before, { ...before, files: fromEditorContent(content, '').files }];
  const isSaved = (currentPost: typeof before) => {
    // Both versions count as sent here, so the edit may or may not have reached the backend. The
    // current post has to decide.
    const newPost = replayChanges(postEdit, currentPost, versions, versions.length).at(-1);
    return newPost && postEdit.isSameContent?.(newPost, currentPost);
  };
  // While the old URL is still there, the upload is missing. Another URL under the same name is
  // taken for the uploaded photo.
  expect([isSaved(before), isSaved(photoAt('https://x.example/2'))]).toEqual([false, true]);
});

// The columns are the title, how many of the two versions were sent, the files that the post has
// now, and those expected after the replay. The last two rows both have a count of 2: if `old` is
// still there, the edit got lost and is applied again, but if `new` has taken its place, nothing
// is added.
it.each([
  ["wasn't sent, and a colleague has added a file", 1, ['old', 'map'], ['map', 'upload']],
  ["wasn't sent, and a colleague has added one with its name", 1, ['old', 'x'], ['x', 'upload']],
  ['got lost, and a colleague has added a file', 2, ['old', 'map'], ['map', 'upload']],
  ['has arrived, and a colleague has added a file', 2, ['new', 'map'], ['new', 'map']],
])('replaces a file by a new version that %s', (_, sentCount, currentFiles, expectedFiles) => {
  // Every id except `map` gets the name Agenda.pdf, so only `src` tells the old file, the new one
  // and the colleague's apart.
  const postWith = (...ids: readonly string[]) => ({
    ...fromStoredMessage(new PostDetailsEntity()),
    files: ids.map((id) => ({
      name: id === 'map' ? 'Map.pdf' : 'Agenda.pdf',
      type: '',
      src: id,
      upload: id === 'upload' ? { id, path: 'blob:1' } : undefined,
    })),
  });
  const versions = [postWith('old'), postWith('upload')];
  // The change from `old` to `upload` is applied to the current files rather than replacing the
  // whole list. In the first row, ['old', 'map'] loses `old`, keeps `map` and gets `upload` at the
  // end.
  const newPost = replayChanges(postEdit, postWith(...currentFiles), versions, sentCount).at(-1);
  expect(newPost?.files.map(({ src }) => src)).toEqual(expectedFiles);
});

// `save` compares the type in lower case, so "Video" counts as a video. No attachment is kept and
// there is one file, so 0 < 1 holds and the thumbnail is replaced by an empty object. For "link",
// it is kept.
it.each([
  ['linked page is kept', 'link', link.url],
  ['linked video is removed', 'Video', undefined],
])('when a file is added to a post, a %s', async (_, type, url) => {
  const backend = new MemoryBackend({ feed_edit_query: jsonReply(successReply) });
  const files = new AttachmentsState({
    mediaList: [new LocalFilesEntity({ path: 'blob:1', uploadAuthId: 'u1' })],
  });
  const withLink = new Content({ link: linkTo(link.copyWith({ type })) });
  const editedContent = fromEditorContent(withLink.copyWith({ files }), 'g');
  // The current post has the same link but no files, which makes the upload the only difference.
  await postEdit.save('p', editedContent, fromEditorContent(withLink, 'g'));
  expect(backend.sentBodies[0]).toMatchObject({
    variables: { feed_input: { thumbnail: url ? { url } : {} }, auth_uploads: ['u1'] },
  });
});

/** Renders the hook of an open composer that contains this content. */
const openComposer = (content: Content, groupId: string, onPublished: () => void) =>
  renderHookOnPage(() => {
    const draft = useDraft('a new post');
    // `complete` hands over the given content at once, so these tests need no editor.
    return usePublish({ complete: async () => content, draft }, groupId, onPublished);
  });

// Each row describes the post that turns up in the user's list after the response was lost, and
// how often success is reported. Only the first row has a new id, the right group and the same
// files. The id `old` is already in the list that was loaded before publishing, so `findOwnPost`
// skips it.
it.each([
  ['a new post with the same content', { post_id: 'new', group_id: 'g' }, 1],
  ['a post that existed before', { post_id: 'old', group_id: 'g' }, 0],
  ['a post in another group', { post_id: 'new', group_id: 'h' }, 0],
  ['a post with other files', { post_id: 'new', group_id: 'g', attachments: [video] }, 0],
])(
  'after a lost response, reports success only if it finds the post: %s',
  async (_, result, successCount) => {
    const content = new Content({ message, link: linkTo(link) });
    // The text is the same in all rows, so the id, the group and the files decide whether the post
    // matches.
    const ownPost = { ...result, message: newPostContent(content, 'g').body };
    const posts = (...data: object[]) => jsonReply({ data: { disscusionOnGroup: { data } } });
    // The first list provides the ids that existed before publishing. The second one is for the
    // verification and has the post of this row in it.
    const backend = new MemoryBackend({
      disscusionOnGroup: [posts({ post_id: 'old' }), posts(ownPost, { post_id: 'old' })],
      feed_post_query: failWith('connectionLost'),
    });
    // The request for the user's own posts contains this id as a number, which the last
    // expectation checks.
    await preferences().set('user_id', '42');
    const onPublished = vi.fn();
    const page = await openComposer(content, 'g', onPublished);
    // The second press must not publish again: one request is expected in every row, whether or
    // not the post was found.
    for (let pressCount = 1; pressCount <= 2; pressCount++) {
      // The promise isn't awaited here. The wait below looks for its visible outcome instead,
      // which is a popup or a call of `onPublished`.
      await act(async () => void page.current[0]());
      await vi.waitFor(() =>
        expect(appNavigator().popups.top ?? onPublished.mock.lastCall).toBeTruthy(),
      );
      // An open popup would satisfy the wait of the next press before that press has had any
      // effect.
      await act(async () => appNavigator().popups.top?.close());
    }
    const publishRequests = backend.requests.filter(({ url }) =>
      url.href.endsWith('feed_post_query'),
    );
    expect(String(publishRequests[0]?.body)).toContain(link.url);
    expect([publishRequests.length, onPublished.mock.calls.length]).toEqual([1, successCount]);
    expect(String(backend.requests[0]?.body)).toContain('"created_by":42');
  },
);

it('publishes a post while the user’s earlier posts are still loading', async () => {
  // The list of earlier posts stays pending for the whole test, so publishing would hang if it
  // waited for that list.
  const neverResolves = new Promise<never>(() => {});
  new MemoryBackend({
    disscusionOnGroup: () => neverResolves,
    feed_post_query: jsonReply(successReply),
  });
  const onPublished = vi.fn();
  const page = await openComposer(new Content({ message }), 'g', onPublished);
  await act(() => page.current[0]());
  expect(onPublished).toHaveBeenCalledWith({ message: 'Out' });
});

it('doesn’t overwrite text that was changed on another device if the user has only added a file', async () => {
  const postSaying = (text: string) =>
    new PostDetailsEntity({ postId: 'p', groupId: 'g', message: sampleMessage({ text }) });
  const edit = (item: PostDetailsEntity) =>
    renderHookOnPage(() =>
      useMessageEdit(postEdit, 'p', item, { groupId: 'g', onSuccess: () => {} }),
    );
  // Creating a backend is enough to put it to use. It needs no replies, because the first half of
  // the test saves nothing.
  new MemoryBackend({});
  await preferences().set('user_id', '42');
  const before = await edit(postSaying('We meet at 12'));
  const videosAdded = new VideosAdded({ videoAttachments: [new Attachment(video)] });
  await act(() => before.current.filesBloc.add(videosAdded));

  // The preferences are put back before the second editor opens, so that it finds the edit that
  // the first one stored, as after a restart of the app.
  const storedPreferences = preferences();
  releaseUnsentData();
  const newestPost = postSaying('We meet at 15');
  const { postId: post_id, groupId: group_id, message } = newestPost;
  const result = { data: { fetchFeedPost: { post_details: [{ post_id, group_id, message }] } } };
  const backend = new MemoryBackend({
    feed_query: jsonReply(result),
    feed_edit_query: jsonReply(successReply),
  });
  preferences.replace(storedPreferences);
  const after = await edit(newestPost);
  await act(() => after.current.save());
  // Other requests may come before the edit, so it is found by the name of its operation, not by
  // its position.
  const sentBody = backend.sentBodies.find((body) =>
    JSON.stringify(body).includes('feed_edit_query'),
  );
  // The text must be the newest, "We meet at 15", although the edit began from "We meet at 12".
  // The video can only come from the stored edit, since the second editor adds nothing.
  expect(sentBody).toMatchObject({
    variables: { feed_input: { message }, attachments: [video] },
  });
});

const [monday, tuesday] = ['https://a.example/monday', 'https://a.example/tuesday'];
// The columns are the URL of the stored preview, the text before and after the edit, and the URL
// expected in the end. The preview follows a link that is changed, but stays if the link is
// deleted. A removed preview, with an empty URL, doesn't return for a link that was already there,
// only for a new one. In the last row the preview shows a page that the text doesn't mention, so
// it stays too.
it.each([
  ['a corrected link', monday, `See ${monday}`, `See ${tuesday}`, tuesday],
  ['a link without "https://"', monday, 'See a.example/monday', 'See a.example/tuesday', tuesday],
  ['other text', monday, `See ${monday}`, `Look at ${monday}`, monday],
  ['a deleted link', monday, `See ${monday}`, 'See', monday],
  ['a post whose preview was removed', '', `See ${monday}`, `Look at ${monday}`, ''],
  ['a new link', '', 'See', `See ${tuesday}`, tuesday],
  ['the link in a post with a video', link.url, `See ${monday}`, `See ${tuesday}`, link.url],
])(
  'after an edit of %s, the post has the right preview',
  async (_, url, before, after, expected) => {
    // Has to come before the hook is rendered, so that the timeouts it sets are fake ones.
    // Everything except `setTimeout` stays real.
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    // The reply is always Tuesday's page, so a lookup that was wrongly applied would show in the
    // rows that expect another URL.
    new MemoryBackend({
      get_thumbnails_query: jsonReply({ data: { getThumbnail: { data: { url: tuesday } } } }),
    });
    await preferences().set('user_id', '42');
    const item = new PostDetailsEntity({
      message: sampleMessage({ text: before }),
      thumbnail: new ThumbnailInfo({ url }),
    });
    const editor = await renderHookOnPage(() =>
      useMessageEdit(postEdit, 'p', item, { groupId: 'g', staysWithoutUrl: true, onSuccess() {} }),
    );
    await act(async () => editor.current.setMessage(new MentionText({ text: after })));
    // The async variant also lets promises settle between timers, which the lookup of a page
    // needs.
    await act(() => vi.runAllTimersAsync());
    // Real timers return before the expectation, because a failure there would otherwise leave the
    // fake ones to the next test.
    vi.useRealTimers();
    expect(editor.current.content.link.card.url).toBe(expected);
  },
);

it('replaces files with a video from another website only if the user confirms', async () => {
  new MemoryBackend({});
  const filesBloc = new AttachmentsBloc({
    files: new AttachmentsState({ attachmentList: [new Attachment(video)] }),
  });
  const linkBloc = new LinkPreviewBloc();
  // Stands in for the page on which videos are chosen. The result has no `videoAttachments`, so
  // `addVideos` treats it as a video from another website.
  vi.spyOn(appNavigator(), 'push').mockResolvedValue({ getThumbnailModel: link } as never);
  const reject = () => appNavigator().popups.top?.close();
  // The order matters: a rejection leaves the files in place, so the second round still has
  // something to confirm.
  for (const [respond, url] of [[reject, ''] as const, [confirmOpenDialog, link.url] as const]) {
    // Awaiting this here would block the test, because `addVideos` waits for the answer that
    // `respond` gives below.
    const videosAdded = addVideos({ filesBloc, linkBloc });
    await vi.waitFor(() => expect(appNavigator().popups.top).toBeDefined());
    respond();
    await videosAdded;
    expect(linkBloc.state.card.url).toBe(url);
    // Files and preview exclude each other: the files are still there after the rejection, when
    // the URL is empty, and gone once the video's URL is set.
    expect(filesBloc.state.isEmpty).toBe(url !== '');
  }
});
