import type { LinkedPage } from '#/core/rich-text/entityData';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { showProfile } from '#/shared/people/profile';
import { LinkPreviewDialog } from '#/views/rich-text/LinkPreviewDialog';
import { RichTextView } from '#/views/rich-text/RichTextView';

/** The words of a post or a comment. Names lead to colleagues, quoted links show what is behind them. */
export function PostMessage(text: { readonly message: string; readonly className?: string }) {
  return <RichTextView {...text} onMentionTap={showProfile} onLinkPreview={preview} />;
}

function preview(page: LinkedPage): void {
  const childWidget = <LinkPreviewDialog {...page} onClose={() => appNavigator().pop()} />;
  void appNavigator().showBottomSheet(AppPopupInfo.commonBottomDetailsSheet({ childWidget }));
}
