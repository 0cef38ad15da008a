import {
  AttachmentNetwork,
  GroupDetailsData_,
  LastComment,
  PostDetail,
  Tags,
  Thumbnail,
} from '#/models/feed/replies';
import { fill } from '../api/answer';
import type { Context } from '../api/operation';
import { addressOf } from '../api/sources';
import { isAdmin } from '../company/groups/belonging';
import { groups } from '../company/groups/groups';
import { people } from '../company/people/people';
import type { Attachment, Comment, Post, Writing } from '../company/posts/post';
import { authorOf, cardOf } from './authors';
import { groupFields } from './groups';
import { particularsOf } from './particulars';

export function postDetail(post: Post, context: Context): PostDetail {
  const author = authorOf(post, context);
  const [latest] = post.comments;
  return fill(PostDetail, {
    ...writingOf(post, context),
    ...particularsOf(post, context),
    postId: post.id,
    postType: post.kind,
    groupId: post.groupId,
    groupDetailsData: groupOf(post, context),
    creator: author,
    sender: author,
    isPinned: post.isPinned,
    isReported: post.reportedBy.size > 0,
    commentCount: post.comments.length,
    commentsCount: post.comments.length,
    lastComment: latest ? [lastComment(latest, context)] : [],
  });
}

export const attachmentOf = ({ name, type, source }: Attachment, context: Context) =>
  new AttachmentNetwork({ name, type, src: addressOf(source, context) });

/** Returns the common fields of posts and comments. */
export function writingOf(writing: Writing, context: Context) {
  const { company, user } = context;
  const { message, writtenAt, editedAt = writtenAt, attachments, link, claps } = writing;
  return {
    message,
    createdAt: String(writtenAt.getTime()),
    updatedAt: String(editedAt.getTime()),
    tags: writing.people
      .map((id) => people(company).find(id))
      .filter((person) => person !== undefined)
      .map((person) => new Tags(cardOf(person, context))),
    attachments: attachments.map((each) => attachmentOf(each, context)),
    thumbnail:
      link &&
      new Thumbnail({
        title: link.title,
        description: link.description,
        images: addressOf(link.picture, context),
        type: link.type,
        url: addressOf(link.url, context),
      }),
    isCreator: writing.authorId === user.id,
    isClapped: claps.has(user.id),
    clapCount: claps.size,
    isLiked: false,
    likeCount: 0,
  };
}

function lastComment(comment: Comment, context: Context): LastComment {
  return fill(LastComment, {
    ...writingOf(comment, context),
    commentId: comment.id,
    commentsBy: authorOf(comment, context),
  });
}

function groupOf({ groupId }: Post, context: Context): GroupDetailsData_ | undefined {
  const group = groups(context.company).find(groupId);
  const fields = group && groupFields(group, context);
  return fields && new GroupDetailsData_({ ...fields, isAdmin: isAdmin(group, context.user) });
}
