import { useEffect, useState } from 'react';
import { editableText } from '#/core/rich-text/editableText';
import { MentionText } from '#/core/rich-text/mentionText';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import type { CommentDetailEntity } from '#/models/comments/records';
import { AttachmentsBloc, ClearMedia } from '#/shared/compose/files/attachmentsBloc';
import type { CommentDraft } from './commentDraft';
import { FeedCommentMessageChanged, LinkPreviewBloc } from './linkPreviewBloc';

interface Options {
  readonly photoQuality: number;
  /** The comment that is edited; its words, mentions, files and link are where the draft begins. */
  readonly comment?: CommentDetailEntity;
}

/** A comment while it is written: its words, whom they name, its files and what it links to. */
export function useCommentDraft({ photoQuality, comment }: Options) {
  const [message, setMessage] = useState(() =>
    comment ? editableText(comment.message) : new MentionText(),
  );
  const attachments = comment?.attachments;
  const filesBloc = useOwnedBloc(() => new AttachmentsBloc({ photoQuality, attachments }));
  const files = useBloc(filesBloc, (state) => state);
  const linkBloc = useOwnedBloc(() => new LinkPreviewBloc(message.text, comment?.thumbnail));
  const link = useBloc(linkBloc, (state) => state.getThumbnailModel);
  useEffect(
    () => void linkBloc.add(new FeedCommentMessageChanged({ markUpText: message.text })),
    [linkBloc, message.text],
  );

  const draft: CommentDraft = { message, files, link };
  return {
    draft,
    setMessage,
    filesBloc,
    linkBloc,
    isEmpty: message.text === '' && files.isEmpty,
    clear() {
      setMessage(new MentionText());
      void filesBloc.add(new ClearMedia());
    },
  };
}
