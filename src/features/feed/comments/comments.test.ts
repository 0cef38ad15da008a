import { beforeEach, expect, it, vi } from 'vitest';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import { Mention, Mentionable, MentionText } from '#/core/rich-text/mentionText';
import { CommonBloc } from '#/core/state/commonBloc';
import { ImageType } from '#/models/enumerations';
import { Attachment } from '#/models/feed/records';
import { GetThumbnailModel, LocalFilesEntity } from '#/models/media/records';
import { appNavigator } from '#/navigation/appNavigator';
import { memoryPage } from '#/navigation/memoryPage';
import { AttachmentsState } from '#/shared/compose/files/attachmentsBloc';
import { FeedPageDetailsInitiated, PostNotFound } from '../details/detailsEvents';
import { detailsHandlers } from '../details/detailsHandlers';
import { FeedBloc } from '../feedBloc';
import {
  CommentCreated,
  FeedCreateComment,
  FeedGetDeletePostComment,
  FeedPostCommentClap,
  FeedPostEditComment,
} from './commentEvents';
import { commentHandlers } from './commentHandlers';

beforeEach(() => {
  for (const level of ['info', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
});

const comments = ['a', 'b', 'c'].map((comment_id) => ({ comment_id, clap_count: 0 }));
const found = { post_id: 'p', group_id: 'own', comment_count: 3, comments_count: 3 };
const post = (...post_details: object[]) =>
  reply({ data: { fetchFeedPost: { message: 'It is gone', post_details } } });

type Answers = ConstructorParameters<typeof MemoryBackend>[0];

/** Follows a link to a post. */
async function openPost(answers: Answers = {}) {
  const backend = new MemoryBackend({
    feed_query: post(found),
    comment_query: reply({ data: { comments: { comment_details: comments } } }),
    group_query: reply({ data: { getSpecificGroup: { group_details: { group_id: 'own' } } } }),
    ...answers,
  });
  const bloc = new FeedBloc(detailsHandlers, commentHandlers);
  bloc.commonBloc = memoryPage();
  const told: object[] = [];
  bloc.announcements.listen((announcement) => told.push(announcement));
  await bloc.add(new FeedPageDetailsInitiated({ postId: 'p', groupId: 'main' }));
  const sent = (query: string) =>
    backend.bodies.filter((body) => (body as { query: string }).query.endsWith(query));
  const shown = () => bloc.comments.items.map(({ commentId }) => commentId).join('');
  return { bloc, told, sent, shown };
}

it('follows a link to the post’s own group, whichever the link names', async () => {
  const { bloc, shown, sent } = await openPost();
  expect(bloc.state).toMatchObject({ groupID: 'own', postItem: { postId: 'p' } });
  expect(sent('group_query')).toMatchObject([{ variables: { group_id: 'own' } }]);
  expect(shown()).toBe('abc');
});

it('tells when the post behind a link is gone', async () => {
  const { told } = await openPost({ feed_query: post() });
  expect(told).toEqual([new PostNotFound({ message: 'It is gone' })]);
});

const ann = new Mentionable({
  trigger: '@',
  id: '7',
  name: 'Ann',
  email: 'ann@x',
  photo: 'ann.png',
});
const care = new Mentionable({ trigger: '#', id: '3', name: '#care' });
const message = new MentionText({
  text: '@Ann #care',
  mentions: [new Mention({ start: 0, of: ann }), new Mention({ start: 5, of: care })],
});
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
const words = { message: JSON.stringify(body), tags: ['7'], group_tag: false, post_id: 'p' };

it('sends a new comment with everything in it', async () => {
  const { bloc, sent, told } = await openPost({
    comment_post_query: reply({ data: { commentPost: { success: 1 } } }),
  });
  const mediaList = [new LocalFilesEntity({ type: ImageType.gif, path: gif.src })];
  const link = { title: 'A walk', description: 'Outside', type: 'website', url: 'x.example' };
  const ogImage = 'https://x.example/a.png?for=you';
  await bloc.add(
    new FeedCreateComment({
      message,
      files: new AttachmentsState({ mediaList }),
      link: new GetThumbnailModel({ ...link, ogImage }),
    }),
  );
  expect(told).toEqual([new CommentCreated()]);
  const thumbnail = { ...link, images: 'https://x.example/a.png' };
  expect(sent('comment_post_query')).toMatchObject([
    {
      variables: {
        comment_input: { ...words, comment_type: 'post', greetings: [gif], thumbnail },
        auth_uploads: [],
      },
    },
  ]);
});

it('sends a changed comment with the files it keeps and those it gets', async () => {
  const { bloc, sent } = await openPost({
    feed_comment_edit_query: reply({ data: { feedEditComment: { success: 1 } } }),
  });
  const kept = { src: 'https://x.example/plan.pdf', name: 'plan.pdf', type: 'application/pdf' };
  const files = new AttachmentsState({
    attachmentList: [new Attachment({ ...kept, src: `${kept.src}?signed=yes` })],
    mediaList: [new LocalFilesEntity({ path: 'blob:1', uploadAuthId: 'u1' })],
  });
  await bloc.add(new FeedPostEditComment({ commentId: 'b', message, files }));
  expect(sent('feed_comment_edit_query')).toMatchObject([
    {
      variables: {
        comment_input: { ...words, type: 'post', comment_id: 'b', greetings: [], thumbnail: {} },
        already_attach: [kept],
        attachments: [],
        auth_uploads: ['u1'],
      },
    },
  ]);
});

it('never writes a comment twice because what loads afterwards has failed', async () => {
  const { bloc, sent } = await openPost({
    comment_post_query: reply({ data: { commentPost: { success: 1 } } }),
    feed_query: [post(found), reply({}, { status: 404 }), post(found)],
  });
  const page = new CommonBloc();
  const triedAgain = new Promise((resolve) => {
    page.present = ({ doOnRetry }) => resolve(doOnRetry?.());
  });
  bloc.commonBloc = page;
  await bloc.add(new FeedCreateComment({ message }));
  await triedAgain;
  expect(sent('feed.query.feed_query')).toHaveLength(3);
  expect(sent('comment_post_query')).toHaveLength(1);
});

it('says why a comment is refused, and announces nothing', async () => {
  const refused = { success: 0, message: '', profanity: 'Please be kind' };
  const { bloc, told } = await openPost({
    comment_post_query: reply({ data: { commentPost: refused } }),
  });
  await bloc.add(new FeedCreateComment({ message }));
  expect(told).toEqual([]);
  expect(appNavigator().notice.value).toMatchObject({ kind: 'error', message: 'Please be kind' });
});

it('loses two neighbours that are deleted in a row, and counts what is left', async () => {
  const gone = reply({ data: { deleteComment: { success: 1, message: 'Gone' } } });
  const refused = reply({ data: { deleteComment: { success: 0 } } });
  const { bloc, shown } = await openPost({ deleteCommentQuery: [gone, gone, refused] });
  for (const commentId of ['a', 'b', 'c']) {
    await bloc.add(new FeedGetDeletePostComment({ commentId }));
  }
  expect(shown()).toBe('c');
  expect(bloc.state.postItem).toMatchObject({ commentCount: 1, commentsCount: 1 });
});

it('counts a clap for a comment once, however often it is tapped before the answer', async () => {
  const { bloc } = await openPost({
    clap_on_comment: reply({ data: { clap_on_comment: { success: 1 } } }),
  });
  const clap = () => bloc.add(new FeedPostCommentClap({ commentId: 'b', value: true }));
  await Promise.all([clap(), clap()]);
  expect(bloc.comments.items[1]).toMatchObject({ isClapped: true, clapCount: 1 });
});
