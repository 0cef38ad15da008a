import { createOutline, flagOutline, trashOutline } from 'ionicons/icons';
import type { MessageKey } from '#/messages/table';
import type { CommentDetailEntity } from '#/models/comments/records';
import { chooseOption } from '#/navigation/chooseOption';
import { report } from '#/shared/posts/options/ReportSheet';
import { askToDelete } from './commentActions';
import type { CommentPlace } from './commentPlace';
import { openCommentEditor } from './openCommentEditor';

interface CommentOption {
  readonly label: MessageKey;
  readonly icon: string;
  readonly isLast?: boolean;
  readonly isOffered?: (place: CommentPlace) => boolean;
  readonly choose: (comment: CommentDetailEntity, place: CommentPlace) => unknown;
}

const forItsAuthor: readonly CommentOption[] = [
  { label: 'edit', icon: createOutline, choose: openCommentEditor },
  { label: 'delete', icon: trashOutline, isLast: true, choose: askToDelete },
];

/** A comment is reported with the post that it stands below. */
const forOthers: readonly CommentOption[] = [
  {
    label: 'report_abuse',
    icon: flagOutline,
    isLast: true,
    isOffered: ({ post }) => !post.isReported,
    choose: (_, { post }) => report(post),
  },
];

/** Offers what the user may do with a comment, and does what is chosen. */
export async function openCommentOptions(
  comment: CommentDetailEntity,
  place: CommentPlace,
): Promise<void> {
  const options = comment.isCreator ? forItsAuthor : forOthers;
  const offered = options.filter(({ isOffered }) => isOffered?.(place) ?? true);
  if (offered.length === 0) return;
  const chosen = await chooseOption(offered);
  await chosen?.choose(comment, place);
}
