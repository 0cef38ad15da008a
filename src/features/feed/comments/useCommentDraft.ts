import { useState } from 'react';
import { editableText } from '#/core/rich-text/editableText';
import { MentionText } from '#/core/rich-text/mentionText';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import type { CommentDetailEntity } from '#/models/comments/records';
import { appNavigator } from '#/navigation/appNavigator';
import { AttachmentsBloc, ClearMedia } from '#/shared/compose/files/attachmentsBloc';

interface Options {
  readonly photoQuality: number;
  /** The comment that is edited; its words, mentions and files are where the draft begins. */
  readonly comment?: CommentDetailEntity;
}

/** A comment while it is written: its words, whom they name, and its files. */
export function useCommentDraft({ photoQuality, comment }: Options) {
  const [message, setMessage] = useState(() =>
    comment ? editableText(comment.message) : new MentionText(),
  );
  const attachments = comment?.attachments;
  const filesBloc = useOwnedBloc(
    () => new AttachmentsBloc({ navigator: appNavigator(), photoQuality, attachments }),
  );
  const files = useBloc(filesBloc, (state) => state);
  return {
    message,
    setMessage,
    filesBloc,
    files,
    isEmpty: message.text === '' && files.isEmpty,
    clear() {
      setMessage(new MentionText());
      void filesBloc.add(new ClearMedia());
    },
  };
}
