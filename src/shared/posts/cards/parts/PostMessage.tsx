import type { LinkedPage } from '#/core/rich-text/entityData';
import { openSheet } from '#/navigation/openSheet';
import { showProfile } from '#/shared/people/profile';
import { LinkPreviewDialog } from '#/views/rich-text/LinkPreviewDialog';
import { RichTextView } from '#/views/rich-text/RichTextView';

/** The words of a post or a comment. Names lead to colleagues, quoted links show what is behind them. */
export function PostMessage(text: { readonly message: string; readonly className?: string }) {
  return <RichTextView {...text} onMentionTap={showProfile} onLinkPreview={preview} />;
}

function preview(page: LinkedPage): void {
  void openSheet((close) => <LinkPreviewDialog {...page} onClose={close} />, { hasHandle: false });
}
