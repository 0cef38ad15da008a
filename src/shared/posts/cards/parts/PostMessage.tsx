import type { LinkedPage } from '#/core/rich-text/entityData';
import { openLink } from '#/navigation/links/openLink';
import { openSheet } from '#/navigation/openSheet';
import { showProfile } from '#/shared/people/profile';
import { LinkPreviewDialog } from '#/views/rich-text/LinkPreviewDialog';
import { RichTextView } from '#/views/rich-text/RichTextView';

/** The words of a post or a comment. Names lead to colleagues, quoted links show what is behind them. */
export function PostMessage(text: { readonly message: string; readonly className?: string }) {
  return (
    <RichTextView
      {...text}
      onMentionTap={(userId, name) => showProfile(userId, { name })}
      onLinkTap={openLink}
      onLinkPreview={preview}
    />
  );
}

function preview(page: LinkedPage): void {
  const draw = (close: () => void) => (
    <LinkPreviewDialog {...page} onOpen={openLink} onClose={close} />
  );
  void openSheet(draw, { hasHandle: false });
}
