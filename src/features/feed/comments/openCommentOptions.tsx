/*
 * Shows a bottom sheet with the actions for a comment and runs the chosen one. The sheet is used
 * like a question: pressing a row pops it with the option object as its result, and only then is
 * that option's `choose` called with the bloc and the comment.
 */
import { createOutline, flagOutline, trashOutline } from 'ionicons/icons';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import type { CommentDetailEntity } from '#/models/comments/records';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import type { FeedBloc } from '../feedBloc';
import { confirmDeletion } from '../options/confirmDeletion';
import { report } from '../options/postOptions';
import { FeedGetDeletePostComment } from './commentEvents';
import { openCommentEditor } from './openCommentEditor';

interface CommentOption {
  readonly label: MessageKey;
  readonly icon: string;
  readonly choose: (bloc: FeedBloc, comment: CommentDetailEntity) => unknown;
}

const forItsAuthor: readonly CommentOption[] = [
  { label: 'edit', icon: createOutline, choose: openCommentEditor },
  { label: 'delete', icon: trashOutline, choose: askToDelete },
];

/** A comment is reported with the post that it stands below. */
const forOthers: readonly CommentOption[] = [
  {
    label: 'report_abuse',
    icon: flagOutline,
    // The post is read from the bloc when the option is chosen, not when the sheet opens.
    choose: (bloc) => report(bloc.state.postItem, { bloc }),
  },
];

/** Offers what the user may do with a comment, and does what is chosen. */
export async function openCommentOptions(
  bloc: FeedBloc,
  comment: CommentDetailEntity,
): Promise<void> {
  const offered = comment.isCreator ? forItsAuthor : forOthers;
  // The divider separates neighbouring rows, so the last one has none: of edit and delete only
  // edit gets it, and a lone report row goes without.
  const childWidget = offered.map((option) => (
    <SheetOptionRow
      key={option.label}
      icon={<Icon icon={option.icon} />}
      label={text(option.label)}
      onPress={() => appNavigator().pop(option)}
      showDivider={option !== offered.at(-1)}
    />
  ));
  const chosen = await appNavigator().showBottomSheet<CommentOption>(
    AppPopupInfo.commonBottomDetailsSheet({ isTopBarShowing: true, childWidget }),
  );
  // Without a chosen option nothing runs.
  await chosen?.choose(bloc, comment);
}

/**
 * Deletes nothing itself: the event is added only when `confirmDeletion` calls `remove`. Being a
 * hoisted function declaration, it can be used in `forItsAuthor` above.
 */
function askToDelete(bloc: FeedBloc, { commentId }: CommentDetailEntity): void {
  const remove = () => void bloc.add(new FeedGetDeletePostComment({ commentId }));
  confirmDeletion('delete_comment', 'delete_comment_confirmation', remove);
}
