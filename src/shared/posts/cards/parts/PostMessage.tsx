/*
 * Connects rich text to navigation, so that mentions, links and previews in a message lead
 * somewhere.
 */
import type { LinkedPage } from '#/core/rich-text/entityData';
import { openLink } from '#/navigation/links/openLink';
import { openSheet } from '#/navigation/openSheet';
import { openProfile } from '#/shared/people/openProfile';
import { LinkPreviewDialog } from '#/views/rich-text/LinkPreviewDialog';
import { RichTextView } from '#/views/rich-text/RichTextView';

/** The text of a post or comment. Mentions open profiles, and links open pages or previews. */
export function PostMessage(text: { readonly message: string; readonly className?: string }) {
  // A mention passes its name along with the user ID, because the profile opener accepts both.
  return (
    <RichTextView
      {...text}
      onMentionTap={(userId, name) => openProfile(userId, { name })}
      onLinkTap={openLink}
      onLinkPreview={openLinkPreview}
    />
  );
}

function openLinkPreview(page: LinkedPage): void {
  // The sheet supplies `close` when it renders, so the dialog can dismiss the sheet that contains
  // it.
  const render = (close: () => void) => (
    <LinkPreviewDialog {...page} onOpen={openLink} onClose={close} />
  );
  void openSheet(render, { hasDragHandle: false });
}
