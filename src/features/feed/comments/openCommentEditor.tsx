import type { CommentDetailEntity } from '#/models/comments/records';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { CommentEditSheet } from './CommentEditSheet';
import type { CommentPlace } from './commentActions';

/** Lets the author change a comment, in a sheet above it. */
export async function openCommentEditor(
  comment: CommentDetailEntity,
  place: CommentPlace,
): Promise<void> {
  let isOpen = true;
  // Saving may outlast the sheet; what lies below it by then must stay.
  const close = () => void (isOpen && appNavigator().pop());
  const childWidget = <CommentEditSheet comment={comment} place={place} onClose={close} />;
  await appNavigator().showBottomSheet(
    AppPopupInfo.commonBottomDetailsSheet({
      isTopBarShowing: true,
      isNeedKeyboardPadding: true,
      childWidget,
    }),
  );
  isOpen = false;
}
