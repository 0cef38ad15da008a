/*
 * Declares the backend requests for comments and claps. Each operation builds the request
 * variables from its input and names a record for the reply; all but the deletion then convert the
 * reply with a mapper from the records module. Successful comment changes are published on
 * `commentUpdates`, while the comment count goes to `postUpdates`, because it belongs to the post.
 * The mutations that concern a comment share one answer to a rejection: both the comments and the
 * post are loaded again.
 */
import { getReplyData, getReplyField, mutation, pagedQuery } from '#/core/operations/operation';
import { type MediaEntry, refetchPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import { ThumbnailInfo } from '#/models/feed/records';
import { commentUpdates } from './commentUpdates';
import {
  toClapCountListEntity,
  toClapOnPostCommentEntity,
  toClapOnPostEntity,
  toCommentDetailEntity,
  toCommentResponseEntity,
  toUpdateCommentEntity,
} from './records';
import {
  ClapCountListData,
  ClapOnCommentData,
  ClapOnPostData,
  CommentListData,
  CommentResponseData,
  DeleteCommentResponseData,
  UpdateCommentData,
} from './replies';

export const fetchComments = pagedQuery({
  tag: 'feed',
  query: 'feed.query.comment_query',
  variables: (postId: string) => ({ post_id: postId }),
  reply: CommentListData,
  result: (reply) => toCommentDetailEntity.list(getReplyField(reply, 'comments')?.commentDetails),
  publishUpdates(postId, _, reply) {
    const commentsCount = reply?.data?.comments?.totalComments;
    // Only a missing count stops here. A count of 0 is valid and is published, so that a post
    // whose comments are all gone shows zero.
    if (commentsCount === undefined) return;
    // The post entity has two fields for the same number, and both are set to keep them equal: a
    // total of 12 gives 12 in each.
    postUpdates.change(postId, { commentCount: commentsCount, commentsCount });
  },
});

/** Refetches the comments and the post, because either may have been deleted. */
function refetchComments({ postId }: { readonly postId: string }): void {
  // On this channel `reload` takes the id of the post, whereas `change` and `remove` take the id
  // of a comment. Both are strings, so the compiler does not notice a mix-up.
  commentUpdates.reload(postId);
  refetchPost(postId);
}

interface CommentInput {
  readonly postId: string;
  /** The rich text, as a JSON document. */
  readonly body: object;
  /** The ids of the people who are mentioned in the text. */
  readonly tags: readonly string[];
  /** Whether the text mentions the whole group. */
  readonly groupTag: boolean;
  readonly authUploads: readonly string[];
  /** The preview of the first link in the text. */
  readonly thumbnail: object;
}

interface NewComment extends CommentInput {
  /**
   * Sent as `greetings` when a comment is created, but as `attachments` when one is edited.
   */
  readonly attachments: readonly MediaEntry[];
}

export const createComment = mutation({
  tag: 'feed',
  query: 'feed.mutation.comment_post_query',
  variables: (comment: NewComment) => ({
    comment_input: {
      comment_type: 'post',
      message: JSON.stringify(comment.body),
      tags: comment.tags,
      thumbnail: comment.thumbnail,
      greetings: comment.attachments,
      group_tag: comment.groupTag,
      post_id: comment.postId,
    },
    auth_uploads: comment.authUploads,
  }),
  reply: CommentResponseData,
  result: (reply) => toCommentResponseEntity(getReplyData(reply)?.commentPost),
  // The reply record holds only an outcome and not the new comment, so the comments of the post
  // are loaded again instead of adding an entry.
  publishUpdates: ({ postId }) => commentUpdates.reload(postId),
  onRejected: refetchComments,
});

interface CommentChange extends CommentInput {
  readonly commentId: string;
  /**
   * Goes out as `already_attach`, apart from the entries in `attachments`.
   */
  readonly keptAttachments: readonly MediaEntry[];
  readonly attachments: readonly MediaEntry[];
}

export const editComment = mutation({
  tag: 'feed',
  query: 'feed.mutation.feed_comment_edit_query',
  variables: (comment: CommentChange) => ({
    comment_input: {
      type: 'post',
      message: JSON.stringify(comment.body),
      tags: comment.tags,
      thumbnail: comment.thumbnail,
      greetings: [],
      group_tag: comment.groupTag,
      post_id: comment.postId,
      comment_id: comment.commentId,
      group_type: 'group',
    },
    already_attach: comment.keptAttachments,
    attachments: comment.attachments,
    thumbnail_attached: [],
    auth_uploads: comment.authUploads,
  }),
  reply: UpdateCommentData,
  result: (reply) => toUpdateCommentEntity(getReplyData(reply)?.feedEditComment),
  // The change is built from the input, because the reply record carries only the outcome. The
  // body is serialized as in the request, so `message` has the same form in both places.
  publishUpdates: ({ commentId, body, thumbnail }) =>
    commentUpdates.change(commentId, {
      message: JSON.stringify(body),
      thumbnail: new ThumbnailInfo(thumbnail),
    }),
  onRejected: refetchComments,
});

export const deleteComment = mutation({
  tag: 'feed',
  query: 'feed.mutation.deleteCommentQuery',
  variables: ({ postId, commentId }: { postId: string; commentId: string }) => ({
    post_id: postId,
    comment_id: commentId,
  }),
  reply: DeleteCommentResponseData,
  publishUpdates: ({ commentId }) => commentUpdates.remove(commentId),
  onRejected: refetchComments,
});

export const getClapUsers = pagedQuery({
  tag: 'feed',
  query: 'feed.query.clap_count_user',
  variables: (postId: string) => ({ post_id: postId }),
  reply: ClapCountListData,
  result: (reply) => toClapCountListEntity.list(reply?.data?.clapCountUser?.data),
});

/** Claps for a post, or removes the clap. */
export const clapOnPost = mutation({
  isIdempotent: true,
  tag: 'feed',
  query: 'feed.mutation.clap_on_post',
  // `clap` is the wanted state and not a toggle: sending `true` twice asks for the same result,
  // which fits `isIdempotent`.
  variables: ({ postId, clap }: { postId: string; clap: boolean }) => ({
    clapCheck: clap,
    post_id: postId,
  }),
  reply: ClapOnPostData,
  result: (reply) => toClapOnPostEntity(getReplyData(reply)?.clapOnPost),
});

export const clapOnComment = mutation({
  isIdempotent: true,
  tag: 'feed',
  query: 'feed.mutation.clap_on_comment',
  // `postId` is not sent. The input must still contain it, because `refetchComments` needs it
  // after a rejection.
  variables: ({ commentId, clap }: { postId: string; commentId: string; clap: boolean }) => ({
    clapCheck: clap,
    comment_id: commentId,
  }),
  reply: ClapOnCommentData,
  result: (reply) => toClapOnPostCommentEntity(getReplyData(reply)?.clapOnComment),
  onRejected: refetchComments,
});
