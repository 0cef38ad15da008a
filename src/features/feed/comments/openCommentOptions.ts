/*
 * Decides which actions a comment's menu offers and runs the picked one. Authors of a comment get
 * edit and delete, while others can report the post until it has been reported. Each option
 * carries its own `choose` callback, so the code that opens the menu treats them all alike.
 */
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

/** Comments can't be reported on their own, so this reports the post. */
const readerOptions: readonly CommentOption[] = [
  {
    label: 'report_abuse',
    icon: flagOutline,
    choose: (_, { post }) => openReportSheet(post),
  },
];

/** Returns what the user can do with a comment. Posts can be reported only once. */
export function getCommentOptions(
  { isCreator }: CommentDetailEntity,
  { post }: CommentContext,
): readonly CommentOption[] {
  // Authorship is checked first, so authors keep both options even on a reported post.
  if (isCreator) return authorOptions;
  return post.isReported ? [] : readerOptions;
}

export async function openCommentOptions(
  comment: CommentDetailEntity,
  context: CommentContext,
): Promise<void> {
  // Stored before the menu opens, so that a later `findComment` can start near the right place:
  // index 12 makes it search from 7. `indexOf` compares references, and its -1 for an absent
  // object ends up as offset 0.
  rememberPosition(comment, context.comments.items.indexOf(comment));
  const selectedOption = await chooseOption(getCommentOptions(comment, context));
  await selectedOption?.choose(comment, context);
}
