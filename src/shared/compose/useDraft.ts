import { useEffect, useState } from 'react';
import { equals } from '#/core/records/equality';
import { editableText } from '#/core/rich-text/editableText';
import { MentionText } from '#/core/rich-text/mentionText';
import { useKeep, useKept } from '#/core/session/useKept';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import type { Attachment, ThumbnailInfo } from '#/models/feed/records';
import type { Draft } from './draft';
import { AttachmentsBloc, AttachmentsState, ClearMedia } from './files/attachmentsBloc';
import {
  type LinkOptions,
  LinkPreviewBloc,
  type LinkPreviewState,
  LinksChanged,
} from './links/linkPreviewBloc';

interface Written {
  readonly message: string;
  readonly attachments: readonly Attachment[];
  readonly thumbnail: ThumbnailInfo;
}

interface DraftOptions extends LinkOptions {
  readonly photoQuality: number;
  /** What is edited: its words, mentions, files and link are where the draft begins. */
  readonly written?: Written;
  /** With what something new begins. */
  readonly text?: string;
  /** What it is about, where it outlasts the end of the session: "comment on 7". */
  readonly place?: string;
}

/** A draft as it waits for its writer. */
export interface KeptDraft {
  readonly message: MentionText;
  readonly files: AttachmentsState;
  readonly link: LinkPreviewState;
}

/** Keeps a draft: the text with its mentions, the files and the preview of a link. */
export function useDraft({ photoQuality, written, text, place, ...links }: DraftOptions) {
  const [first] = useState(() =>
    written ? editableText(written.message) : new MentionText({ text }),
  );
  const kept = useKept<KeptDraft>(place);
  const [message, setMessage] = useState(kept?.message ?? first);
  const attachmentList = written?.attachments;
  const filesBloc = useOwnedBloc(
    () => new AttachmentsBloc({ photoQuality, attachments: attachmentList, kept: kept?.files }),
  );
  const files = useBloc(filesBloc, (state) => state);
  const linkBloc = useOwnedBloc(() => {
    const options = { known: written?.thumbnail, ...links };
    return new LinkPreviewBloc(written ? first.text : '', options, kept?.link);
  });
  const link = useBloc(linkBloc, (state) => state.getThumbnailModel);
  useEffect(
    () => void linkBloc.add(new LinksChanged({ text: message.text })),
    [linkBloc, message.text],
  );
  const draft: Draft = { message, files, link };
  const [begun] = useState(() => ({
    message: first,
    files: new AttachmentsState({ attachmentList }),
    link: linkBloc.first,
  }));
  const hasChanged = !equals(draft, begun);
  useKeep(place, () => (hasChanged ? { message, files, link: linkBloc.state } : undefined));
  return {
    draft,
    /** Where it waits for its writer; whatever sends it names this place, too. */
    place,
    /** The draft as it was when the writer began. */
    begun,
    setMessage,
    filesBloc,
    linkBloc,
    isEmpty: message.text === '' && files.isEmpty,
    /** For a question before all of it is put away. */
    hasChanged,
    /** The draft as it goes out. */
    complete: async (): Promise<Draft> => ({ ...draft, link: await linkBloc.preview() }),
    clear() {
      setMessage(new MentionText());
      void filesBloc.add(new ClearMedia());
    },
  };
}

/** What the parts of a form for posts or comments get, to show the draft and to change it. */
export type Writing = ReturnType<typeof useDraft>;
