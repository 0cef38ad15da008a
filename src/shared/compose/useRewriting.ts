import { useState } from 'react';
import { withoutQuery } from '#/core/addresses/address';
import type { Editing } from '#/core/changes/edits';
import { drafts, edits } from '#/core/changes/home';
import { useDraft } from '#/core/changes/useDraft';
import { type SaveOptions, useSave } from '#/core/changes/useSave';
import { type Edit, withEdit } from '#/core/records/edit';
import { editableText } from '#/core/rich-text/editableText';
import { Attachment, ThumbnailInfo } from '#/models/feed/records';
import { LocalFilesEntity } from '#/models/media/records';
import { KeptContent } from './content';
import { AttachmentsState } from './files/attachmentsBloc';
import { kindOf } from './files/chooseFiles';
import { type LinkOptions, LinkPreviewState, linkOf } from './links/linkPreviewBloc';
import { useWriting } from './useWriting';
import { type Stored, type Written, type WrittenFile, writtenFrom, writtenIn } from './written';

interface RewritingOptions extends Pick<LinkOptions, 'isFixed'>, Pick<SaveOptions, 'done'> {
  readonly photoQuality: number;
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
  { photoQuality, isFixed, groupId, done }: RewritingOptions,
) {
  const draft = useDraft(draftOf(editing, id));
  const [before] = useState(() => {
    const found = draft.found as { readonly before?: Written } | undefined;
    if (found?.before) return found.before;
    // Saved a moment ago, it may still be on its way.
    const wish = edits().wishFor(editing, id);
    const known = writtenIn(stored);
    return wish ? withEdit(known, wish, editing.ids) : known;
  });
  const [first] = useState(() => contentOf(before, stored));
  const writing = useWriting(draft, {
    photoQuality,
    isFixed,
    message: first.message,
    files: first.files,
    known: new ThumbnailInfo(before.link),
    beside: { before },
  });
  const [start, isSaving] = useSave(editing, id, { draft, done });
  const written = async () => writtenFrom(await writing.complete(), groupId, before.body);
  const save = () => start(written().then((after) => ({ before, after })));
  return { ...writing, save, isSaving };
}

const draftOf = ({ kind }: Editing<Written>, id: string) => `${kind} ${id}`;

/** Has what is there already opened with changes that the user has made elsewhere. */
export function beginRewriting(
  editing: Editing<Written>,
  id: string,
  stored: Stored,
  changes: Edit<Written>,
): void {
  const before = writtenIn(stored);
  const { groupId } = before;
  const after = withEdit(before, { ...changes, after: { ...changes.after, groupId } }, editing.ids);
  drafts().begin(draftOf(editing, id), { ...contentOf(after, stored), before });
}

const contentOf = (written: Written, stored: Stored) =>
  new KeptContent({
    message: editableText(written.body),
    files: filesOf(written, stored),
    link: new LinkPreviewState({
      getThumbnailModel: linkOf(new ThumbnailInfo(written.link)),
      isPicked: true,
    }),
  });

function filesOf({ files }: Written, { attachments }: Stored): AttachmentsState {
  // A picture may only show at its signed address.
  const signed = (src: string) => attachments.find((one) => withoutQuery(one.src) === src);
  return new AttachmentsState({
    attachmentList: files.flatMap((file) =>
      file.upload ? [] : (signed(file.src) ?? new Attachment(file)),
    ),
    mediaList: files.flatMap(({ upload }) => (upload ? uploadedFile(upload) : [])),
  });
}

const uploadedFile = ({ id, path }: NonNullable<WrittenFile['upload']>) =>
  new LocalFilesEntity({ path, uploadAuthId: id, type: kindOf(path) });
