import { createOutline, flagOutline, trashOutline } from 'ionicons/icons';
import type { MessageKey } from '#/messages/table';
import type { CommentDetailEntity } from '#/models/comments/records';
import { chooseOption } from '#/navigation/chooseOption';
import { report } from '#/shared/posts/options/ReportSheet';
import { openCommentEditor } from './CommentEditSheet';
import { askToDelete } from './commentActions';
import type { CommentPlace } from './commentPlace';
import { rememberPlace } from './findComment';

interface CommentOption {
  readonly label: MessageKey;
  readonly icon: string;
  readonly choose: (comment: CommentDetailEntity, place: CommentPlace) => unknown;
}

const edit = (comment: CommentDetailEntity, { post, groupId }: CommentPlace) =>
  openCommentEditor({ comment, postId: post.postId, groupId });

const forItsAuthor: readonly CommentOption[] = [
  { label: 'edit', icon: createOutline, choose: edit },
  { label: 'delete', icon: trashOutline, choose: askToDelete },
];

/** A comment is reported with the post that it stands below. */
const forOthers: readonly CommentOption[] = [
  {
    label: 'report_abuse',
    icon: flagOutline,
    choose: (_, { post }) => report(post),
  },
];

/** What the user may do with a comment. A post that they have reported isn't reported once more. */
export function optionsFor(
  { isCreator }: CommentDetailEntity,
  { post }: CommentPlace,
): readonly CommentOption[] {
  if (isCreator) return forItsAuthor;
  return post.isReported ? [] : forOthers;
}

/** Offers these, and does what is chosen. */
export async function openCommentOptions(
  comment: CommentDetailEntity,
  place: CommentPlace,
): Promise<void> {
  rememberPlace(comment, place.comments.items.indexOf(comment));
  const chosen = await chooseOption(optionsFor(comment, place));
  await chosen?.choose(comment, place);
}
