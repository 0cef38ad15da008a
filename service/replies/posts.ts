/*
 * Assembles the feed's view of a post from smaller parts: the fields that it shares with comments,
 * the fields of its kind, its group, its author and one comment. The last comment goes through the
 * same function for the common fields as the post itself. Claps, ownership and group rights are
 * computed for the user in the context, so the reply for one user doesn't fit another.
 */
import {
  AttachmentNetwork,
  GroupDetailsData_,
  LastComment,
  PostDetail,
  Tags,
  Thumbnail,
} from '#/models/feed/replies';
import { createRecord } from '../api/create-reply';
import { toUrl } from '../api/media-urls';
import type { OperationContext } from '../api/operation';
import { groups } from '../company/groups/groups';
import { isAdmin } from '../company/groups/membership';
import { people } from '../company/people/people';
import type { Attachment, Comment, Message, Post } from '../company/posts/post';
import { findAuthor, toPersonCard } from './authors';
import { groupFields } from './groups';
import { getPostKindFields } from './post-kind-fields';

/**
 * The order of the spreads matters: fields of the kind replace common ones with the same name, and
 * the fields listed after them replace both. The author is looked up once and fills both creator
 * and sender.
 */
export function postDetail(post: Post, context: OperationContext): PostDetail {
  const author = findAuthor(post, context);
  // Takes the first comment, so the order of post.comments decides which one is shown. Without
  // comments it is undefined, and lastComment becomes an empty list.
  const [latest] = post.comments;
  return createRecord(PostDetail, {
    ...toMessageFields(post, context),
    ...getPostKindFields(post, context),
    postId: post.id,
    postType: post.kind,
    groupId: post.groupId,
    groupDetailsData: toGroupFields(post, context),
    creator: author,
    sender: author,
    isPinned: post.isPinned,
    isReported: post.reportedBy.size > 0,
    commentCount: post.comments.length,
    commentsCount: post.comments.length,
    lastComment: latest ? [toLastComment(latest, context)] : [],
  });
}

/**
 * Also used for the attachments of nominations.
 */
export const toAttachment = ({ name, type, source }: Attachment, context: OperationContext) =>
  new AttachmentNetwork({ name, type, src: toUrl(source, context) });

/** Returns the common fields of posts and comments. */
export function toMessageFields(postOrComment: Message, context: OperationContext) {
  const { company, user } = context;
  // A message that was never edited takes its writing time as editing time, so createdAt and
  // updatedAt are equal. The default refers to writtenAt, which therefore has to come first in the
  // pattern.
  const { message, writtenAt, editedAt = writtenAt, attachments, link, claps } = postOrComment;
  // Tagged people who can't be found are dropped, so there can be fewer tags than IDs. Times are
  // milliseconds written as text, and a message without a link has no thumbnail.
  return {
    message,
    createdAt: String(writtenAt.getTime()),
    updatedAt: String(editedAt.getTime()),
    tags: postOrComment.people
      .map((id) => people(company).find(id))
      .filter((person) => person !== undefined)
      .map((person) => new Tags(toPersonCard(person, context))),
    attachments: attachments.map((attachment) => toAttachment(attachment, context)),
    thumbnail:
      link &&
      new Thumbnail({
        title: link.title,
        description: link.description,
        images: toUrl(link.picture, context),
        type: link.type,
        url: toUrl(link.url, context),
      }),
    isCreator: postOrComment.authorId === user.id,
    isClapped: claps.has(user.id),
    clapCount: claps.size,
    isLiked: false,
    likeCount: 0,
  };
}

function toLastComment(comment: Comment, context: OperationContext): LastComment {
  return createRecord(LastComment, {
    ...toMessageFields(comment, context),
    commentId: comment.id,
    commentsBy: findAuthor(comment, context),
  });
}

/**
 * Returns undefined for a post whose group isn't found. Otherwise it adds isAdmin, which
 * groupFields leaves out because its callers need it in different types.
 */
function toGroupFields(
  { groupId }: Post,
  context: OperationContext,
): GroupDetailsData_ | undefined {
  const group = groups(context.company).find(groupId);
  const fields = group && groupFields(group, context);
  return fields && new GroupDetailsData_({ ...fields, isAdmin: isAdmin(group, context.user) });
}
