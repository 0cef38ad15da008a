import { useState } from 'react';
import type { EditSubmission, RecordEdit } from '#/core/outbox/recordEdits';
import { drafts, outbox } from '#/core/outbox/unsentData';
import { useDraft } from '#/core/outbox/useDraft';
import { type UseSubmissionOptions, useSubmission } from '#/core/outbox/useSubmission';
import { applyEdit, type Edit } from '#/core/records/edit';
import { toEditableText } from '#/core/rich-text/toEditableText';
import { withoutQuery } from '#/core/urls/url';
import { Attachment, ThumbnailInfo } from '#/models/feed/records';
import { LocalFilesEntity } from '#/models/media/records';
import { Content } from './content';
import { AttachmentsState } from './files/attachmentsState';
import { attachmentKind } from './files/chooseFiles';
import { findFirstUrl } from './links/findFirstUrl';
import { LinkPreviewState } from './links/linkPreviewBloc';
import {
  fromEditorContent,
  fromStoredMessage,
  type MessageContent,
  type StoredMessage,
} from './messageContent';
import { type MessageEditorOptions, useMessageEditor } from './useMessageEditor';

interface MessageEditOptions
  extends Pick<MessageEditorOptions, 'photoQuality' | 'ignoresText'>,
    Pick<UseSubmissionOptions<RecordEdit<MessageContent>>, 'onSuccess'> {
  /** The group whose members can be mentioned. */
  readonly groupId: string;
}

/**
 * Edits a post or comment. The draft also contains the original content, so that only the user's own
 * changes are saved.
 */
export function useMessageEdit(
  editSubmission: EditSubmission<MessageContent>,
  id: string,
  storedMessage: StoredMessage,
  { groupId, onSuccess, ...options }: MessageEditOptions,
) {
  const draft = useDraft(editSubmission.draftKey(id));
  const [before] = useState(() => {
    const draftData = draft.restored as { readonly before?: MessageContent } | undefined;
    if (draftData?.before) return draftData.before;
    // The user's last edit may not have reached the backend yet.
    const pendingEdit = outbox().pendingEdit(editSubmission, id);
    const storedContent = fromStoredMessage(storedMessage);
    return pendingEdit
      ? applyEdit(storedContent, pendingEdit, editSubmission.entryIds)
      : storedContent;
  });
  const [initialContent] = useState(() => toEditorContent(before, storedMessage));
  const editor = useMessageEditor(draft, {
    ...options,
    initialContent,
    extraDraftData: { before },
  });
  const [start, isSaving] = useSubmission(editSubmission, { draft, onSuccess });
  const edit = async () => {
    const after = fromEditorContent(await editor.complete(), groupId, before.body);
    return { id, before, after: { ...after, groupId: before.groupId } };
  };
  return { ...editor, save: () => start(edit()), isSaving };
}

/** Creates a draft for editing a post or comment, which already contains some changes. */
export function beginMessageEdit(
  editSubmission: EditSubmission<MessageContent>,
  id: string,
  storedMessage: StoredMessage,
  changes: Edit<MessageContent>,
): void {
  const before = fromStoredMessage(storedMessage);
  const content = toEditorContent(
    applyEdit(before, changes, editSubmission.entryIds),
    storedMessage,
  );
  drafts().create(editSubmission.draftKey(id), { ...content, before });
}

function toEditorContent(
  { body, files, link }: MessageContent,
  { attachments }: StoredMessage,
): Content {
  const message = toEditableText(body);
  // Some images can only be loaded with their signed URL.
  const findSigned = (src: string) =>
    attachments.find((attachment) => withoutQuery(attachment.src) === src);
  const attachmentList = files.flatMap((file) =>
    file.upload ? [] : (findSigned(file.src) ?? new Attachment(file)),
  );
  const mediaList = files.flatMap(({ upload }) =>
    upload
      ? new LocalFilesEntity({
          ...upload,
          uploadAuthId: upload.id,
          type: attachmentKind(upload.path),
        })
      : [],
  );
  return new Content({
    message,
    files: new AttachmentsState({ attachmentList, mediaList }),
    link: new LinkPreviewState({
      address: findFirstUrl(message.text),
      card: new ThumbnailInfo(link),
    }),
  });
}
