import type { CommentDetailEntity } from '#/models/comments/records';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { FeedBloc } from '../feedBloc';
import { CommentEditSheet } from './CommentEditSheet';

/** Lets the author change a comment, in a sheet above it. */
export async function openCommentEditor(
  bloc: FeedBloc,
  comment: CommentDetailEntity,
): Promise<void> {
  let isOpen = true;
  // Saving may outlast the sheet; what lies below it by then must stay.
  const close = () => void (isOpen && appNavigator().pop());
  const childWidget = <CommentEditSheet bloc={bloc} comment={comment} onClose={close} />;
  await appNavigator().showBottomSheet(
    AppPopupInfo.commonBottomDetailsSheet({
      isTopBarShowing: true,
      isNeedKeyboardPadding: true,
      childWidget,
    }),
  );
  isOpen = false;
}
