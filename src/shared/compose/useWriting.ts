import { useEffect, useState } from 'react';
import type { Draft } from '#/core/changes/drafts';
import { useKeep } from '#/core/changes/useDraft';
import { equals } from '#/core/records/equality';
import { MentionText } from '#/core/rich-text/mentionText';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { type Content, KeptContent } from './content';
import { AttachmentsBloc, AttachmentsState, ClearMedia } from './files/attachmentsBloc';
import { type LinkOptions, LinkPreviewBloc, LinksChanged } from './links/linkPreviewBloc';

interface WritingOptions extends LinkOptions {
  readonly photoQuality: number;
  /** With what it begins. */
  readonly message?: MentionText;
  readonly files?: AttachmentsState;
  /** What the draft keeps beside its content, as plain data. */
  readonly beside?: object;
}

/** What the user writes: the text with its mentions, the files and the preview of a link. */
export function useWriting(
  draft: Draft,
  { photoQuality, message: firstWords, files: firstFiles, beside, ...links }: WritingOptions,
) {
  const [kept] = useState(() => KeptContent.from(draft.found));
  const [message, setMessage] = useState(kept?.message ?? firstWords ?? new MentionText());
  const filesBloc = useOwnedBloc(
    () => new AttachmentsBloc({ photoQuality, files: kept?.files ?? firstFiles }),
  );
  const files = useBloc(filesBloc, (state) => state);
  const linkBloc = useOwnedBloc(() => new LinkPreviewBloc(firstWords?.text, links, kept?.link));
  const link = useBloc(linkBloc, (state) => state.getThumbnailModel);
  useEffect(
    () => void linkBloc.add(new LinksChanged({ text: message.text })),
    [linkBloc, message.text],
  );
  const content: Content = { message, files, link };
  const [begun] = useState(() => ({
    message: firstWords ?? new MentionText(),
    files: firstFiles ?? new AttachmentsState(),
    link: linkBloc.first,
  }));
  const hasChanged = !equals(content, begun);
  useKeep(draft, hasChanged ? { message, files, link: linkBloc.state, ...beside } : undefined);
  return {
    content,
    setMessage,
    filesBloc,
    linkBloc,
    isEmpty: message.text === '' && files.isEmpty,
    /** For a question before all of it is put away. */
    hasChanged,
    /** What is written, as it goes out. */
    complete: async (): Promise<Content> => ({ ...content, link: await linkBloc.preview() }),
    clear() {
      setMessage(new MentionText());
      void filesBloc.add(new ClearMedia());
    },
  };
}

/** What the parts of a form for posts or comments get, to show what is written and to change it. */
export type Writing = ReturnType<typeof useWriting>;
