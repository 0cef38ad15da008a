import { useState } from 'react';
import { type EditSubmission, replayChanges } from '#/core/outbox/recordEdits';
import { createEditDraft, useEditDraft, useIsSubmitted } from '#/core/outbox/useDraft';
import { type EditOptions, useEditSubmission } from '#/core/outbox/useEditSubmission';
import type { Edit } from '#/core/records/edit';
import { toEditableText } from '#/core/rich-text/toEditableText';
import { safeTypedUrl } from '#/core/urls/safeUrl';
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
  extends Pick<MessageEditorOptions, 'photoQuality' | 'staysWithoutUrl'>,
    Pick<EditOptions, 'onSuccess'> {
  /** The group whose members can be mentioned. */
  readonly groupId: string;
}

/** Edits a post or comment. Only the user's own changes are saved. */
export function useMessageEdit(
  submission: EditSubmission<MessageContent>,
  id: string,
  storedMessage: StoredMessage,
  { groupId, onSuccess, ...options }: MessageEditOptions,
) {
  const draft = useEditDraft(submission, id, fromStoredMessage(storedMessage));
  const [isRestored] = useState(draft.id !== undefined);
  const versions = draft.edit.versions as readonly MessageContent[];
  const lastVersion = versions.at(-1) as MessageContent;
  const initialContent = toEditorContent(lastVersion, storedMessage);
  const editor = useMessageEditor(draft, { ...options, initialContent });
  const [start, isSaving] = useEditSubmission(submission, draft, { onSuccess });
  const isSubmitted = useIsSubmitted(draft);
  const complete = async () => {
    const { body, groupId: ownGroupId } = lastVersion;
    const content = fromEditorContent(await editor.complete(), groupId, body);
    return { ...content, groupId: ownGroupId };
  };
  const hasOldChanges = versions.length > 1 && !isSubmitted;
  return {
    ...editor,
    hasChanged: editor.hasChanged || hasOldChanges,
    save: () => start(complete()),
    isSaving,
    /** Whether the editor has opened with changes that aren't saved yet. */
    showsDraft: isRestored && (editor.hasChanged || hasOldChanges) && !isSubmitted,
  };
}

/** Creates a draft for editing a post or comment, which already contains some changes. */
export function beginMessageEdit(
  submission: EditSubmission<MessageContent>,
  id: string,
  storedMessage: StoredMessage,
  changes: Edit<MessageContent>,
): void {
  const before = fromStoredMessage(storedMessage);
  const after = replayChanges(submission, before, [changes.before, changes.after]).at(-1);
  createEditDraft(submission, id, { before, after: after ?? before });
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
  const card = new ThumbnailInfo(link);
  const address = findFirstUrl(message.text);
  // A selected video or forwarded post stays when another link in the text changes.
  const isPicked = card.url !== '' && !isSameUrl(card.url, address);
  return new Content({
    message,
    files: new AttachmentsState({ attachmentList, mediaList }),
    link: new LinkPreviewState({ address, card, isPicked }),
  });
}

const isSameUrl = (a: string, b: string) => safeTypedUrl(a)?.href === safeTypedUrl(b)?.href;
