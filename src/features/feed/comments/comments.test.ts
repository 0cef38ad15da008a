// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { failWith, jsonReply, MemoryBackend, type MockReplies } from '#/core/network/memoryBackend';
import { useDraft } from '#/core/outbox/useDraft';
import { preferences } from '#/core/preferences/preferences';
import { Mention, Mentionable, MentionText } from '#/core/rich-text/mentionText';
import { link as linkTo, sampleMessage } from '#/core/rich-text/sampleMessage';
import { toEditableText } from '#/core/rich-text/toEditableText';
import { useGuard } from '#/core/state/useGuard';
import { CommentDetailEntity } from '#/models/comments/records';
import { ImageType } from '#/models/enumerations';
import { Attachment, PostDetailsEntity, ThumbnailInfo } from '#/models/feed/records';
import { GetThumbnailModel, LocalFilesEntity } from '#/models/media/records';
import { appNavigator } from '#/navigation/appNavigator';
import { renderHookOnPage } from '#/navigation/testing/renderHookOnPage';
import { confirmOpenDialog } from '#/navigation/testing/testPage';
import { Content } from '#/shared/compose/content';
import { AttachmentsState } from '#/shared/compose/files/attachmentsState';
import { LinkPreviewState } from '#/shared/compose/links/linkPreviewBloc';
import { toLinkCard } from '#/shared/compose/links/toLinkCard';
import { fromEditorContent, fromStoredMessage } from '#/shared/compose/messageContent';
import { usePostPageState } from '../details/usePostPageState';
import { askToDelete, clapForComment } from './commentActions';
import { findComment, rememberPosition } from './findComment';
import { commentEdit } from './submissions';
import { useSendComment } from './useSendComment';

/**
 * The ids are single letters, so that a test can compare the whole list as one string such as
 * "abc".
 */
const comments = ['a', 'b', 'c'].map((comment_id) => ({ comment_id, clap_count: 0 }));
const commentList = (...comment_details: object[]) =>
  jsonReply({ data: { comments: { comment_details, total_comments: comment_details.length } } });
const postData = { post_id: 'p', group_id: 'own', comment_count: 3, comments_count: 3 };
/**
 * Called without details, it answers as for a deleted post: the list is empty and the message says
 * why.
 */
const post = (...post_details: object[]) =>
  jsonReply({ data: { fetchFeedPost: { message: 'It is gone', post_details } } });
const memberGroup = { group_id: 'own', is_member: 'true', can_comment: true };
const group = (group_details: object) =>
  jsonReply({ data: { getSpecificGroup: { group_details } } });

type Post = PostDetailsEntity;
/** Opens the page of a post, as a link does. */
async function openPost(replies: MockReplies = {}, content = new Content(), item?: Post) {
  // The replies of a test come last and replace the defaults of the same name. An array gives its
  // replies to successive requests, which lets a test say what the backend returns before and
  // after a change.
  const backend = new MemoryBackend({
    feed_query: post(postData),
    comment_query: commentList(...comments),
    group_query: group(memberGroup),
    ...replies,
  });
  await preferences().set('user_id', '42');
  const onSent = vi.fn();
  // Runs the state of the page and the sending of a comment in one hook, as the real page does.
  // The editor is replaced by an object that completes with the given content, so no field has to
  // be filled in. The link names the group "main" on purpose, while the post belongs to "own".
  const page = await renderHookOnPage(() => {
    const page = usePostPageState({ item, postId: 'p', groupId: 'main', close: () => true });
    const editor = { complete: async () => content, draft: useDraft('comment on p') };
    const [send] = useSendComment({ ...page, postId: 'p' }, editor, onSent);
    return { ...page, send, guard: useGuard() };
  });
  // The group is loaded after the post. If the post fails to load, waiting for the group could go
  // on until the timeout, so a failure ends the wait too.
  await vi.waitFor(() =>
    expect(page.current.group.isLoading && !page.current.post.loadFailure).toBe(false),
  );
  // Compares the end of the query, so the last part of its name is enough to pick out the
  // requests.
  const sentBodies = (query: string) =>
    backend.sentBodies.filter((body) => (body as { query: string }).query.endsWith(query));
  const visibleIds = () => page.current.comments.items.map(({ commentId }) => commentId).join('');
  // Reads the page at the time of the call. A test that changes something twice must call it again
  // to get the post with its new counts.
  const getContext = () => {
    const { groupId, comments, guard, post } = page.current;
    return { groupId, comments, guard, post: post.value as PostDetailsEntity, mayClap: true };
  };
  return { page, onSent, sentBodies, visibleIds, getContext };
}

it('uses the group of the post instead of the group in the link', async () => {
  const { page, visibleIds, sentBodies } = await openPost();
  expect(page.current).toMatchObject({
    groupId: 'own',
    mayComment: true,
    post: { value: { postId: 'p' } },
  });
  // An array has to match in length too, so this also shows that the group of the link was never
  // requested.
  expect(sentBodies('group_query')).toMatchObject([{ variables: { group_id: 'own' } }]);
  expect(visibleIds()).toBe('abc');
});

it('shows the current text and comments instead of those from the feed', async () => {
  const feedPost = new PostDetailsEntity({ postId: 'p', message: 'Closes at 13' });
  // The post from the feed has the old text and no count. The expected text and the 3 comments can
  // therefore only come from the reply.
  const { page } = await openPost(
    { feed_query: post({ ...postData, message: 'At 15' }) },
    undefined,
    feedPost,
  );
  expect(page.current.post.value).toMatchObject({ message: 'At 15', commentsCount: 3 });
});

it('keeps the post from the feed if refetching fails', async () => {
  const feedPost = new PostDetailsEntity({ postId: 'p', message: 'Closes at 13' });
  const { page } = await openPost(
    { feed_query: jsonReply({}, { status: 500 }) },
    undefined,
    feedPost,
  );
  expect(page.current.post.value).toMatchObject({ message: 'Closes at 13' });
  // There is still a post to show, so the failed request must not open a dialog.
  expect(appNavigator().popups.top).toBeUndefined();
});

// The columns are the person, the expected result, the type of the post, the group and whether the
// wishboard is available. The last one is false where it's missing. The two birthday rows differ
// in nothing else, so they show that the wishboard alone takes the right to comment away.
it.each([
  ['a guest', false, 'post', { ...memberGroup, is_member: 'false', can_comment: false }],
  [
    'a member of a group in which only admins comment',
    false,
    'post',
    { ...memberGroup, can_comment: false },
  ],
  ['a member, on a birthday post', true, 'today_birthday', memberGroup],
  ['a member, on a birthday post with a wishboard', false, 'today_birthday', memberGroup, true],
])(
  'returns whether %s can comment: %s',
  async (_, mayComment, post_type, details, hasBoards = false) => {
    const replies = { group_query: group(details), feed_query: post({ ...postData, post_type }) };
    const { page } = await openPost(replies);
    // Set after the page has opened, so the result must follow the preference while the page is
    // shown. `act` makes sure that the redraw is done before the check.
    await act(() => preferences().set('wishboard_access', hasBoards));
    expect(page.current.mayComment).toBe(mayComment);
  },
);

it('shows an error if the linked post was deleted', async () => {
  await openPost({ feed_query: post() });
  expect(appNavigator().toast.value).toMatchObject({ kind: 'error', message: 'It is gone' });
});

const ann = new Mentionable({
  trigger: '@',
  id: '7',
  name: 'Ann',
  email: 'ann@x',
  photo: 'ann.png',
});
const careMention = new Mentionable({ trigger: '#', id: '3', name: '#care' });
const message = new MentionText({
  text: '@Ann #care',
  mentions: [new Mention({ start: 0, of: ann }), new Mention({ start: 5, of: careMention })],
});
/**
 * The same message in the form that is sent. The "@" is dropped and the "#" stays, so "Ann" has
 * length 3 and "#care" moves from 5 to 4. The key of a range points to the entry in `entityMap`.
 */
const body = {
  blocks: [
    {
      text: 'Ann #care',
      type: 'unstyled',
      depth: 0,
      inlineStyleRanges: [],
      entityRanges: [
        { offset: 0, length: 3, key: 0 },
        { offset: 4, length: 5, key: 1 },
      ],
    },
  ],
  entityMap: {
    0: {
      type: 'mention',
      data: {
        mention: { name: 'Ann', avatar: 'ann.png', user_id: '7', group_id: 'own', email: 'ann@x' },
      },
    },
    1: { type: '#mention', data: { mention: { name: '#care', id: '3' } } },
  },
};
const gif = { src: 'https://gifs.example/1.gif', name: '', type: 'image/gif' };
/**
 * What new and edited comments have in common. The tags hold the id of the mentioned person, 7,
 * but not the 3 of the "#" mention.
 */
const expectedInput = {
  message: JSON.stringify(body),
  tags: ['7'],
  group_tag: false,
  post_id: 'p',
};

it('sends a new comment with its mentions, files and link', async () => {
  // A GIF is already on the web, so it's expected among the greetings by its address, and the list
  // of uploads stays empty.
  const mediaList = [new LocalFilesEntity({ type: ImageType.gif, path: gif.src })];
  const link = { title: 'A walk', description: 'Outside', type: 'website', url: 'x.example' };
  const ogImage = 'https://x.example/a.png?for=you';
  const { page, sentBodies, onSent } = await openPost(
    { comment_post_query: jsonReply({ data: { commentPost: { success: 1 } } }) },
    new Content({
      message,
      files: new AttachmentsState({ mediaList }),
      link: new LinkPreviewState({
        card: toLinkCard(new GetThumbnailModel({ ...link, ogImage })),
      }),
    }),
  );
  await page.current.send();
  expect(onSent).toHaveBeenCalledTimes(1);
  // The image is sent without the query part of its address: "a.png?for=you" becomes "a.png".
  const thumbnail = { ...link, images: 'https://x.example/a.png' };
  expect(sentBodies('comment_post_query')).toMatchObject([
    {
      variables: {
        comment_input: { ...expectedInput, comment_type: 'post', greetings: [gif], thumbnail },
        auth_uploads: [],
      },
    },
  ]);
});

it('keeps a comment in the field until it is visible below the post', async () => {
  const { page, visibleIds, onSent } = await openPost({
    comment_post_query: jsonReply({ data: { commentPost: { success: 1 } } }),
    comment_query: [commentList(...comments), commentList({ comment_id: 'new' }, ...comments)],
  });
  // Makes the callback return what the list shows at the moment it's called. "newabc" then proves
  // that the list was loaded again before the field is told to clear; checking the list afterwards
  // wouldn't show the order.
  onSent.mockImplementation(visibleIds);
  await page.current.send();
  expect(onSent).toHaveReturnedWith('newabc');
});

it('sends an edited comment with its link, its old files and its new files', async () => {
  const { sentBodies } = await openPost({
    feed_comment_edit_query: jsonReply({ data: { feedEditComment: { success: 1 } } }),
  });
  const storedFile = {
    src: 'https://x.example/plan.pdf',
    name: 'plan.pdf',
    type: 'application/pdf',
  };
  // One file is stored already and the other is newly uploaded. The stored one has an extra query
  // part in its address here, but is expected in the request with the address it was stored with.
  const files = new AttachmentsState({
    attachmentList: [new Attachment({ ...storedFile, src: `${storedFile.src}?signed=yes` })],
    mediaList: [new LocalFilesEntity({ path: 'blob:1', uploadAuthId: 'u1' })],
  });
  const link = new LinkPreviewState({
    card: new ThumbnailInfo({ url: 'x.example', images: 'a.png' }),
  });
  const content = new Content({ message, files, link });
  // The comment as it was before the edit, which `save` needs next to the new content.
  const before = fromStoredMessage(
    new CommentDetailEntity({ attachments: [new Attachment(storedFile)] }),
  );
  // The id names the post and then the comment, separated by a space. `save` is called directly,
  // as the test is about the request and not about the sheet.
  await commentEdit.save('p b', fromEditorContent(content, 'own'), before);
  const thumbnail = { url: 'x.example', images: 'a.png' };
  expect(sentBodies('feed_comment_edit_query')).toMatchObject([
    {
      variables: {
        comment_input: {
          ...expectedInput,
          type: 'post',
          comment_id: 'b',
          greetings: [],
          thumbnail,
        },
        already_attach: [storedFile],
        attachments: [],
        auth_uploads: ['u1'],
      },
    },
  ]);
});

it('keeps the links in a comment from the website if only its files are edited', async () => {
  const { sentBodies } = await openPost({
    feed_comment_edit_query: jsonReply({ data: { feedEditComment: { success: 1 } } }),
  });
  const before = sampleMessage({ text: 'Read on', marks: [['on', linkTo('https://x.example')]] });
  const currentComment = fromStoredMessage(new CommentDetailEntity({ message: before }));
  // The message takes the same way as in the editor, through the editable text. The request must
  // nevertheless contain the stored message unchanged, with its link.
  const content = new Content({ message: toEditableText(before) });
  await commentEdit.save('p b', fromEditorContent(content, 'own', before), currentComment);
  expect(sentBodies('feed_comment_edit_query')).toMatchObject([
    { variables: { comment_input: { message: before } } },
  ]);
});

it('sends a comment only once, even if refetching the post fails', async () => {
  const { page, sentBodies, onSent } = await openPost({
    comment_post_query: jsonReply({ data: { commentPost: { success: 1 } } }),
    feed_query: [post(postData), jsonReply({}, { status: 404 }), post(postData)],
  });
  await page.current.send();
  // Waits for the second request for the post, since the counts below would prove little before it
  // has been made.
  await vi.waitFor(() => expect(sentBodies('feed.query.feed_query')).toHaveLength(2));
  expect([sentBodies('comment_post_query').length, onSent.mock.calls.length]).toEqual([1, 1]);
});

/**
 * Waits for a dialog with this text and returns a function that presses its retry button and
 * closes it. The test can so choose between answering the dialog and leaving it open.
 */
const waitForDialog = (message: string) =>
  vi.waitFor(() => {
    const { top } = appNavigator().popups;
    expect(top?.info).toHaveProperty('message', expect.stringContaining(message));
    return () => {
      Reflect.get(top?.info ?? {}, 'onRetryPressed')();
      top?.close();
    };
  });

// The last column replaces the list that is loaded when the page opens. With the status 500 the
// page doesn't know which comments were there before, so even a matching one from the user proves
// nothing.
it.each([
  ['a new comment with the same content', { comment_id: 'n', is_creator: true }, true],
  ['a comment by another author', { comment_id: 'n', is_creator: false }, false],
  ['a comment that existed before', { comment_id: 'a', is_creator: true }, false],
  ['a comment with other files', { comment_id: 'n', is_creator: true, attachments: [gif] }, false],
  [
    'a comment that may have existed before',
    { comment_id: 'n', is_creator: true },
    false,
    jsonReply({}, { status: 500 }),
  ],
])(
  'after a lost response, reports success only if it finds the comment: %s',
  async (_, newestComment, isSent, first = commentList(...comments)) => {
    // The text is the same in each row, so that just the id, the author or the files decide.
    const ownComment = { ...newestComment, message: expectedInput.message };
    const { page, sentBodies, onSent } = await openPost(
      {
        comment_post_query: failWith('connectionLost'),
        comment_query: [first, commentList(ownComment, ...comments)],
      },
      new Content({ message }),
    );
    // Not awaited, because sending goes on only after the dialog is answered, and that happens in
    // the next line.
    void page.current.send();
    (await waitForDialog("don't know yet"))();
    // If the comment isn't found, a second dialog warns that sending again may duplicate it. The
    // test leaves it unanswered, so there must still be exactly one request.
    if (isSent) await vi.waitFor(() => expect(onSent).toHaveBeenCalled());
    else await waitForDialog('it may arrive twice');
    // The plus sign turns the expected result into a number of calls: true is 1 and false is 0.
    expect([sentBodies('comment_post_query').length, onSent.mock.calls.length]).toEqual([
      1,
      +isSent,
    ]);
  },
);

it('shows why a comment was rejected, and keeps it in the field', async () => {
  // The message is empty, so the reason has to come from the other field.
  const rejectedReply = { success: 0, message: '', profanity: 'Please be kind' };
  const { page, onSent } = await openPost({
    comment_post_query: jsonReply({ data: { commentPost: rejectedReply } }),
  });
  await page.current.send();
  expect(onSent).not.toHaveBeenCalled();
  expect(appNavigator().toast.value).toMatchObject({ kind: 'error', message: 'Please be kind' });
});

it('removes two neighboring comments that are deleted in a row, and updates the count', async () => {
  const deletedReply = jsonReply({ data: { deleteComment: { success: 1, message: 'Gone' } } });
  const rejectedReply = jsonReply({ data: { deleteComment: { success: 0 } } });
  // The backend accepts two deletions and refuses the third.
  const { page, visibleIds, getContext } = await openPost({
    deleteCommentQuery: [deletedReply, deletedReply, rejectedReply],
    comment_query: [commentList(...comments), commentList(...comments.slice(2))],
  });
  // The first comment is read anew in each round, so the targets are "a", "b" and "c". The refused
  // deletion leaves "c" in the list and the counts alone: 3 - 1 - 1 = 1.
  for (const remainingIds of ['bc', 'c', 'c']) {
    askToDelete(page.current.comments.items[0] as CommentDetailEntity, getContext());
    confirmOpenDialog();
    await vi.waitFor(() => expect(visibleIds()).toBe(remainingIds));
  }
  expect(page.current.post.value).toMatchObject({ commentCount: 1, commentsCount: 1 });
});

it('verifies a deletion after a lost response', async () => {
  const { page, visibleIds, sentBodies, getContext } = await openPost({
    deleteCommentQuery: failWith('connectionLost'),
    comment_query: [commentList(...comments), commentList(...comments.slice(1))],
  });
  askToDelete(page.current.comments.items[0] as CommentDetailEntity, getContext());
  confirmOpenDialog();
  // Retrying first checks whether the comment is gone. It is, so the list and the counts are
  // updated without a second request to delete, as the last line of the test confirms.
  (await waitForDialog("don't know yet"))();
  await vi.waitFor(() => expect(visibleIds()).toBe('bc'));
  expect(page.current.post.value).toMatchObject({ commentCount: 2, commentsCount: 2 });
  expect(sentBodies('deleteCommentQuery')).toHaveLength(1);
});

it('finds a comment again after many newer ones were deleted', async () => {
  const requestedOffsets: number[] = [];
  const { page } = await openPost({
    // Answers like a real list, with the comments from the requested offset on. Past the end that
    // is an empty list.
    comment_query: ({ body }) => {
      const offset = Number(JSON.parse(String(body)).variables.offset ?? 0);
      requestedOffsets.push(offset);
      return commentList(...comments.slice(offset));
    },
  });
  const comment = page.current.comments.items[1] as CommentDetailEntity;
  rememberPosition(comment, 40);
  // Forgets the requests made while the page opened, so that those of the search remain.
  requestedOffsets.length = 0;
  expect(await findComment({ postId: 'p', commentId: 'b' })).toMatchObject({ commentId: 'b' });
  // The search begins at 35, a little before the remembered position 40, in case newer comments
  // have gone. With three comments left that finds nothing, so it starts over at 0.
  expect(requestedOffsets).toEqual([35, 0]);
  // The search must not change the list on the page.
  expect(page.current.comments.items).toHaveLength(3);
});

it('removes a comment from the list if the backend rejects a clap because it was deleted', async () => {
  const { page, visibleIds, getContext } = await openPost({
    clap_on_comment: jsonReply({
      data: { clap_on_comment: { success: 0, message: 'It is gone' } },
    }),
    comment_query: [commentList(...comments), commentList(...comments.slice(1))],
  });
  clapForComment(page.current.comments.items[0] as CommentDetailEntity, getContext());
  await vi.waitFor(() => expect(visibleIds()).toBe('bc'));
});

it('counts a clap once if the user taps twice before the response', async () => {
  const { page, getContext } = await openPost({
    clap_on_comment: jsonReply({ data: { clap_on_comment: { success: 1 } } }),
  });
  const { comments } = page.current;
  const comment = comments.items[1] as CommentDetailEntity;
  // Both taps use the same comment object, as they would before a redraw. Each therefore asks for
  // a clap, and the second answer must leave the count at 1 instead of raising it to 2 or taking
  // the clap back.
  for (let tap = 0; tap < 2; tap++) clapForComment(comment, getContext());
  await vi.waitFor(() =>
    expect(comments.items[1]).toMatchObject({ isClapped: true, clapCount: 1 }),
  );
});
