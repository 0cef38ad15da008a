import { useEffect, useState } from 'react';
import type { Draft } from '#/core/outbox/draft';
import { useSaveDraft } from '#/core/outbox/useDraft';
import { equals } from '#/core/records/equality';
import { MentionText } from '#/core/rich-text/mentionText';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { useStableValue } from '#/core/state/useStableValue';
import { Content } from './content';
import { type AttachmentOptions, AttachmentsBloc, ClearMedia } from './files/attachmentsBloc';
import { type LinkOptions, LinkPreviewBloc, LinksChanged } from './links/linkPreviewBloc';

export interface MessageEditorOptions extends LinkOptions, Pick<AttachmentOptions, 'photoQuality'> {
  /** The content to which the user returns by undoing all changes. */
  readonly initialContent?: Content;
  /** Additional plain data to store in the draft. */
  readonly extraDraftData?: object;
}

/** Holds the text, the files and the link preview of a post or comment, and stores them as a draft. */
export function useMessageEditor(
  draft: Draft,
  { photoQuality, initialContent, extraDraftData, ...links }: MessageEditorOptions,
) {
  const originalContent = useStableValue(initialContent ?? new Content());
  const [restoredContent] = useState(() => Content.fromDraft(draft.restored) ?? originalContent);
  const [message, setMessage] = useState(restoredContent.message);
  const filesBloc = useOwnedBloc(
    () => new AttachmentsBloc({ photoQuality, files: restoredContent.files }),
  );
  const files = useBloc(filesBloc, (state) => state);
  const linkBloc = useOwnedBloc(() => new LinkPreviewBloc(links, restoredContent.link));
  const link = useBloc(linkBloc, (state) => state);
  useEffect(
    () => void linkBloc.add(new LinksChanged({ text: message.text })),
    [linkBloc, message.text],
  );
  const content = new Content({ message, files, link });
  const hasChanged = !equals(content, originalContent);
  useSaveDraft(draft, hasChanged ? { message, files, link, ...extraDraftData } : undefined);
  return {
    /** The draft. Pass it to `useSubmission`, which keeps it until the message has been sent. */
    draft,
    content,
    setMessage,
    filesBloc,
    linkBloc,
    isEmpty: message.text === '' && files.isEmpty,
    /** Whether there are unsaved changes, for `useLeaveGuard`. */
    hasChanged,
    /** Returns the content to send, once its link preview has loaded. */
    complete: async () => content.copyWith({ link: await linkBloc.waitForPreview() }),
    clear() {
      setMessage(new MentionText());
      void filesBloc.add(new ClearMedia());
    },
  };
}

export type MessageEditor = ReturnType<typeof useMessageEditor>;
