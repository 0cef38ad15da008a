import { mutation, pagedQuery, query } from '#/core/operations/operation';
import { explicitRejectionIn } from '#/core/operations/rejection';
import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { postUpdates } from './postUpdates';
import { ThumbnailInfo, toFetchFeedPostEntity, toPostDetailsEntity } from './records';
import {
  DeletePostResponseData,
  FeedDetailsData,
  FeedDetailsResponseData,
  PostSuccessResponseData,
  PostUpdateResponseData,
  ReportAbuseResponseData,
} from './replies';

/** Loads the posts of a group. */
export const getFeeds = pagedQuery({
  tag: 'feed',
  query: 'feed.query.feed_query_feeds',
  variables: (groupId: string) => ({ group_id: groupId, group_type: 'group', update: true }),
  reply: FeedDetailsData,
  result: (reply) => toPostDetailsEntity.list(reply?.data?.feeds?.postDetails),
});

/** Loads the posts of the whole company, either all or only the recommended ones. */
export const getRelevantFeeds = pagedQuery({
  tag: 'feed',
  query: 'feed.query.fetch_relevant_feeds',
  variables: ({ isRecommended }: { isRecommended: boolean }) =>
    isRecommended ? {} : { noFilterApplied: true },
  reply: FeedDetailsData,
  result: (reply) => toPostDetailsEntity.list(reply?.data?.releavantFeeds?.newPostDetails),
});

/** Loads a post. If the response contains none, the post has been deleted. */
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

/** Refetches a post in the background. All views that show it are updated. */
export const refetchPost = (postId: string) => void run(fetchFeedPost, postId).catch(() => {});

/** A file that is already stored on a server, such as a GIF or an uploaded video. */
export interface MediaEntry {
  readonly src: string;
  readonly name: string;
  readonly type: string;
}

interface PostInput {
  readonly groupId: string;
  /** The rich text, as a JSON document. */
  readonly body: object;
  /** The ids of the people and core values that are mentioned in the text. */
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
  publishUpdates({ postId, body, thumbnail }) {
    postUpdates.change(postId, {
      message: JSON.stringify(body),
      thumbnail: new ThumbnailInfo(thumbnail),
    });
    // Only the backend knows the URLs of the new attachments.
    refetchPost(postId);
  },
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
