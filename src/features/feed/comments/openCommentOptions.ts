import { createOutline, flagOutline, trashOutline } from 'ionicons/icons';
import type { MessageKey } from '#/messages/messageTable';
import type { CommentDetailEntity } from '#/models/comments/records';
import { chooseOption } from '#/navigation/chooseOption';
import { openReportSheet } from '#/shared/posts/options/ReportSheet';
import { openCommentEditor } from './CommentEditSheet';
import { askToDelete } from './commentActions';
import type { CommentContext } from './commentContext';
import { rememberPosition } from './findComment';

interface CommentOption {
  readonly label: MessageKey;
  readonly icon: string;
  readonly choose: (comment: CommentDetailEntity, context: CommentContext) => unknown;
}

const editComment = (comment: CommentDetailEntity, { post, groupId }: CommentContext) =>
  openCommentEditor({ comment, postId: post.postId, groupId });

const authorOptions: readonly CommentOption[] = [
  { label: 'edit', icon: createOutline, choose: editComment },
  { label: 'delete', icon: trashOutline, choose: askToDelete },
];

/** A comment is reported with the post that it stands below. */
const readerOptions: readonly CommentOption[] = [
  {
    label: 'report_abuse',
    icon: flagOutline,
    choose: (_, { post }) => openReportSheet(post),
  },
];

/** What the user may do with a comment. A post that they have reported isn't reported once more. */
export function getCommentOptions(
  { isCreator }: CommentDetailEntity,
  { post }: CommentContext,
): readonly CommentOption[] {
  if (isCreator) return authorOptions;
  return post.isReported ? [] : readerOptions;
}

/** Offers these, and does what is chosen. */
export async function openCommentOptions(
  comment: CommentDetailEntity,
  context: CommentContext,
): Promise<void> {
  rememberPosition(comment, context.comments.items.indexOf(comment));
  const selectedOption = await chooseOption(getCommentOptions(comment, context));
  await selectedOption?.choose(comment, context);
}
