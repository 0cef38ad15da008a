import { useEffect, useState } from 'react';
import type { Draft } from '#/core/outbox/drafts';
import { useSaveDraft } from '#/core/outbox/useDraft';
import { equals } from '#/core/records/equality';
import { MentionText } from '#/core/rich-text/mentionText';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { Content } from './content';
import { type AttachmentOptions, AttachmentsBloc, ClearMedia } from './files/attachmentsBloc';
import { type LinkOptions, LinkPreviewBloc, LinksChanged } from './links/linkPreviewBloc';

export interface MessageEditorOptions extends LinkOptions, Pick<AttachmentOptions, 'photoQuality'> {
  /** With what it begins. */
  readonly initialContent?: Content;
  /** What the draft keeps beside its content, as plain data. */
  readonly extraDraftData?: object;
}

/** What the user writes: the text with its mentions, the files and the preview of a link. */
export function useMessageEditor(
  draft: Draft,
  { photoQuality, initialContent, extraDraftData, ...links }: MessageEditorOptions,
) {
  const [begun] = useState(initialContent ?? new Content());
  const [kept] = useState(() => Content.fromDraft(draft.restored) ?? begun);
  const [message, setMessage] = useState(kept.message);
  const filesBloc = useOwnedBloc(() => new AttachmentsBloc({ photoQuality, files: kept.files }));
  const files = useBloc(filesBloc, (state) => state);
  const linkBloc = useOwnedBloc(() => new LinkPreviewBloc(links, kept.link));
  const link = useBloc(linkBloc, (state) => state);
  useEffect(
    () => void linkBloc.add(new LinksChanged({ text: message.text })),
    [linkBloc, message.text],
  );
  const content = new Content({ message, files, link });
  const hasChanged = !equals(content, begun);
  useSaveDraft(draft, hasChanged ? { message, files, link, ...extraDraftData } : undefined);
  return {
    /** Where it waits. What sends it takes it along. */
    draft,
    content,
    setMessage,
    filesBloc,
    linkBloc,
    isEmpty: message.text === '' && files.isEmpty,
    /** For a question before all of it is put away. */
    hasChanged,
    /** What is written, as it goes out. */
    complete: async () => content.copyWith({ link: await linkBloc.waitForPreview() }),
    clear() {
      setMessage(new MentionText());
      void filesBloc.add(new ClearMedia());
    },
  };
}

/** What the parts of a form for posts or comments get, to show what is written and to change it. */
export type MessageEditor = ReturnType<typeof useMessageEditor>;
