import { createOutline, flagOutline, trashOutline } from 'ionicons/icons';
import type { MessageKey } from '#/messages/table';
import type { CommentDetailEntity } from '#/models/comments/records';
import { chooseOption } from '#/navigation/chooseOption';
import type { FeedBloc } from '../feedBloc';
import { confirmDeletion } from '../options/confirmDeletion';
import { report } from '../options/postOptions';
import { FeedGetDeletePostComment } from './commentEvents';
import { openCommentEditor } from './openCommentEditor';

interface CommentOption {
  readonly label: MessageKey;
  readonly icon: string;
  readonly isLast?: boolean;
  readonly choose: (bloc: FeedBloc, comment: CommentDetailEntity) => unknown;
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
    choose: (bloc) => report(bloc.state.postItem, { bloc }),
  },
];

/** Offers what the user may do with a comment, and does what is chosen. */
export async function openCommentOptions(
  bloc: FeedBloc,
  comment: CommentDetailEntity,
): Promise<void> {
  const chosen = await chooseOption(comment.isCreator ? forItsAuthor : forOthers);
  await chosen?.choose(bloc, comment);
}

function askToDelete(bloc: FeedBloc, { commentId }: CommentDetailEntity): void {
  const remove = () => void bloc.add(new FeedGetDeletePostComment({ commentId }));
  confirmDeletion('delete_comment', 'delete_comment_confirmation', remove);
}
