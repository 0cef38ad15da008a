import { mutation, pagedQuery, query } from '#/core/operations/operation';
import { explicitRejectionIn } from '#/core/operations/rejection';
import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { postUpdates } from './postUpdates';
import { toFetchFeedPostEntity, toPostDetailsEntity } from './records';
import {
  DeletePostResponseData,
  FeedDetailsData,
  FeedDetailsResponseData,
  PostSuccessResponseData,
  PostUpdateResponseData,
  ReportAbuseResponseData,
} from './replies';

/** The posts of one group. */
export const getFeeds = pagedQuery({
  tag: 'feed',
  query: 'feed.query.feed_query_feeds',
  variables: (groupId: string) => ({ group_id: groupId, group_type: 'group', update: true }),
  reply: FeedDetailsData,
  result: (reply) => toPostDetailsEntity.list(reply?.data?.feeds?.postDetails),
});

/** The posts of the whole company, all of them or those that are recommended to the user. */
export const getRelevantFeeds = pagedQuery({
  tag: 'feed',
  query: 'feed.query.fetch_relevant_feeds',
  variables: ({ isRecommended }: { isRecommended: boolean }) =>
    isRecommended ? {} : { noFilterApplied: true },
  reply: FeedDetailsData,
  result: (reply) => toPostDetailsEntity.list(reply?.data?.releavantFeeds?.newPostDetails),
});

/** A post. Whoever gets none takes it for deleted. */
export const fetchFeedPost = requireContent(
  query({
    tag: 'feed',
    query: 'feed.query.feed_query',
    variables: (postId: string) => ({ post_id: postId }),
    reply: FeedDetailsResponseData,
    result: (reply) => toFetchFeedPostEntity(reply?.data?.fetchFeedPost),
    publishUpdates: (postId, { postDetailsList: [post] }) =>
      post ? postUpdates.change(postId, post) : postUpdates.remove(postId),
  }),
);

/** Brings a post up to date wherever it shows. */
export const refetchPost = (postId: string) => void run(fetchFeedPost, postId).catch(() => {});

/** A file that is already stored somewhere: a GIF, an uploaded video, a kept attachment. */
export interface MediaEntry {
  readonly src: string;
  readonly name: string;
  readonly type: string;
}

interface PostInput {
  readonly groupId: string;
  /** The rich text, as its own JSON document. */
  readonly body: object;
  /** Ids of the people and core values that the text names. */
  readonly tags: readonly string[];
  readonly thumbnail: object;
  readonly authUploads: readonly string[];
  readonly attachments: readonly MediaEntry[];
}

const feedInput = (post: PostInput, groupTag: boolean) => ({
  type: 'post',
  message: JSON.stringify(post.body),
  tags: post.tags,
  thumbnail: post.thumbnail,
  greetings: [],
  group_tag: groupTag,
  group_id: post.groupId,
  group_type: 'group',
});

export const createPost = mutation({
  tag: 'feed',
  query: 'feed.mutation.feed_post_query',
  variables: (post: PostInput & { groupTag: boolean }) => ({
    feed_input: feedInput(post, post.groupTag),
    auth_uploads: post.authUploads,
    attachments: post.attachments,
  }),
  reply: PostSuccessResponseData,
  publishUpdates: ({ groupId }) => postUpdates.reload(groupId),
});

export const editPost = mutation({
  tag: 'feed',
  query: 'feed.mutation.feed_edit_query',
  variables: (post: PostInput & { postId: string; keptAttachments: readonly MediaEntry[] }) => ({
    feed_input: { ...feedInput(post, false), post_id: post.postId },
    auth_uploads: post.authUploads,
    attachments: post.attachments,
    thumbnail_attached: [],
    already_attach: post.keptAttachments,
  }),
  reply: PostUpdateResponseData,
  // Its files have got their addresses there.
  publishUpdates: ({ postId }) => refetchPost(postId),
  onRejected: ({ postId }) => refetchPost(postId),
});

export const deletePost = mutation({
  tag: 'feed',
  query: 'feed.mutation.deletePostQuery',
  variables: (postId: string) => ({ post_id: postId }),
  reply: DeletePostResponseData,
  publishUpdates: (postId) => postUpdates.remove(postId),
  onRejected: refetchPost,
});

export const reportAbuse = mutation({
  tag: 'feed',
  query: 'feed.mutation.reportAbuseQuery',
  variables: ({ postId, message }: { postId: string; message: string }) => ({
    feed_id: postId,
    message,
  }),
  reply: ReportAbuseResponseData,
  rejection: explicitRejectionIn,
  publishUpdates: ({ postId }) => postUpdates.change(postId, { isReported: true }),
  onRejected: ({ postId }) => refetchPost(postId),
});
