import { useState } from 'react';
import { withoutQuery } from '#/core/addresses/address';
import type { Editing, EditOf } from '#/core/changes/edits';
import { drafts, outbox } from '#/core/changes/home';
import { type ChangeOptions, useChange } from '#/core/changes/useChange';
import { useDraft } from '#/core/changes/useDraft';
import { type Edit, withEdit } from '#/core/records/edit';
import { editableText } from '#/core/rich-text/editableText';
import { Attachment, ThumbnailInfo } from '#/models/feed/records';
import { LocalFilesEntity } from '#/models/media/records';
import { Content } from './content';
import { AttachmentsState } from './files/attachmentsState';
import { kindOf } from './files/chooseFiles';
import { firstAddress } from './links/firstAddress';
import { LinkPreviewState } from './links/linkPreviewBloc';
import { useWriting, type WritingOptions } from './useWriting';
import { type Stored, type Written, writtenFrom, writtenIn } from './written';

interface RewritingOptions
  extends Pick<WritingOptions, 'photoQuality' | 'isFixed'>,
    Pick<ChangeOptions<EditOf<Written>>, 'done'> {
  /** Whose members the words can name. */
  readonly groupId: string;
}

/**
 * Changes what is written in a post or a comment. The draft remembers what it began with, so that only the
 * user's own changes are saved, however long it has waited.
 */
export function useRewriting(
  editing: Editing<Written>,
  id: string,
  stored: Stored,
  { groupId, done, ...options }: RewritingOptions,
) {
  const draft = useDraft(editing.placeOf(id));
  const [before] = useState(() => {
    const found = draft.found as { readonly before?: Written } | undefined;
    if (found?.before) return found.before;
    // Saved a moment ago, it may still be on its way.
    const wish = outbox().wishFor(editing, id);
    const known = writtenIn(stored);
    return wish ? withEdit(known, wish, editing.ids) : known;
  });
  const [first] = useState(() => contentOf(before, stored));
  const writing = useWriting(draft, { ...options, first, beside: { before } });
  const [start, isSaving] = useChange(editing, { draft, done });
  const edit = async () => {
    const after = writtenFrom(await writing.complete(), groupId, before.body);
    return { id, before, after: { ...after, groupId: before.groupId } };
  };
  return { ...writing, save: () => start(edit()), isSaving };
}

/** Has what is there already opened with changes that the user has made elsewhere. */
export function beginRewriting(
  editing: Editing<Written>,
  id: string,
  stored: Stored,
  changes: Edit<Written>,
): void {
  const before = writtenIn(stored);
  const content = contentOf(withEdit(before, changes, editing.ids), stored);
  drafts().begin(editing.placeOf(id), { ...content, before });
}

function contentOf({ body, files, link }: Written, { attachments }: Stored): Content {
  const message = editableText(body);
  // A picture may only show at its signed address.
  const signed = (src: string) => attachments.find((one) => withoutQuery(one.src) === src);
  const attachmentList = files.flatMap((file) =>
    file.upload ? [] : (signed(file.src) ?? new Attachment(file)),
  );
  const mediaList = files.flatMap(({ upload }) =>
    upload
      ? new LocalFilesEntity({ ...upload, uploadAuthId: upload.id, type: kindOf(upload.path) })
      : [],
  );
  return new Content({
    message,
    files: new AttachmentsState({ attachmentList, mediaList }),
    link: new LinkPreviewState({
      address: firstAddress(message.text),
      card: new ThumbnailInfo(link),
    }),
  });
}
