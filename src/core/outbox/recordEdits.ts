import { ConflictException } from '#/core/failures/conflictException';
import { applyEdit, type Edit, type EntryIdGetters } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import { isSameJson } from './isSameJson';
import type { Submission, SubmissionResult } from './submission';

/**
 * Declares a record that several people may edit. Most operations save the whole record. So it is
 * fetched again before saving, and only the user's changes are applied to it.
 *
 *     export const groupEdit = editSubmission({
 *       kind: 'group',
 *       name: ({ groupName }) => groupName,
 *       fetch: async (id) => formOf(await run(fetchWholeGroup, id)),
 *       save: (id, newRecord) => run(updateGroup, { id, ...newRecord }),
 *       message: () => text('changes_saved'),
 *     });
 */
export interface EditableRecord<T extends object> {
  /** The name of this kind in stored data. It must never change. */
  readonly kind: string;
  /** The name for messages. */
  readonly name: (changedRecord: T, id: string) => string;
  /**
   * Fetches the current record. It must throw if a part is missing, since the whole record is saved
   * again.
   */
  readonly fetch: (id: string) => Promise<T>;
  /**
   * Saves the record, and may return the backend's message. Its operation must not be
   * `isIdempotent`: a request that is repeated automatically might arrive after a later edit.
   */
  readonly save: (id: string, newRecord: T, currentRecord: T) => Promise<unknown>;
  /** The message after saving, if the backend has sent none. */
  readonly message: () => string;
  readonly entryIds?: EntryIdGetters<T>;
  /** Compares two records, if the backend may return equal content in different forms. */
  readonly isSameContent?: (a: T, b: T) => boolean;
  /**
   * Fields with a file. The backend renames files, so their values can't be compared after saving.
   */
  readonly fileFields?: readonly (keyof T)[];
}

export interface RecordEdit<T> extends Edit<T> {
  readonly id: string;
}

export interface EditSubmission<T extends object>
  extends Omit<EditableRecord<T>, 'name' | 'message'>,
    Submission<RecordEdit<T>, SubmissionResult, readonly Edit<T>[] | undefined> {
  readonly draftKey: (id: string) => string;
}

export function editSubmission<T extends object>(editable: EditableRecord<T>): EditSubmission<T> {
  const {
    kind,
    name,
    fetch,
    save,
    message,
    entryIds,
    isSameContent = equalsIgnoringSpaces,
    fileFields = [],
  } = editable;
  /** Returns the names of the edited fields, except for those with a file. */
  const editedFields = (currentRecord: T, { before, after }: Edit<T>) =>
    (Object.keys(currentRecord) as (keyof T)[]).filter(
      (name) => !fileFields.includes(name) && !equals(after[name], before[name]),
    );
  const hasSameValue = (name: keyof T, version: T, currentRecord: T) =>
    isSameJson(version[name], currentRecord[name]) ||
    isSameContent({ ...currentRecord, [name]: version[name] }, currentRecord);
  /**
   * Whether others have changed an edited field to a value that is in none of the known versions,
   * so that the user hasn't seen it. Lists can't conflict, since they are merged by entry.
   */
  const hasConflict = (currentRecord: T, edit: Edit<T>, knownEdits: readonly Edit<T>[]) =>
    editedFields(currentRecord, edit)
      .filter((name) => !Array.isArray(currentRecord[name]))
      .some((name) => {
        const versions = [edit, ...knownEdits].flatMap(({ before, after }) => [before, after]);
        return !versions.some((version) => hasSameValue(name, version, currentRecord));
      });
  return {
    ...editable,
    kind: `edit of ${kind}`,
    draftKey: (id) => `${kind} ${id}`,
    dedupeKey: ({ id }) => id,
    name: ({ id, after }) => name(after, id),
    mergeEdits: ({ before, after }, edit) => ({
      ...edit,
      before,
      after: applyEdit(after, edit, entryIds),
    }),
    async send({ id, ...edit }, knownEdits, onSaving) {
      const currentRecord = await fetch(id);
      if (knownEdits && hasConflict(currentRecord, edit, knownEdits)) throw new ConflictException();
      const newRecord = applyEdit(currentRecord, edit, entryIds);
      if (equals(newRecord, currentRecord)) return { message: message() };
      onSaving?.({ before: currentRecord, after: newRecord });
      const response = await save(id, newRecord, currentRecord);
      return { message: typeof response === 'string' && response ? response : message() };
    },
    async findOverwritten({ id, before, after }, olderRequests) {
      const currentRecord = await fetch(id);
      const overwrittenFields = editedFields(currentRecord, { before, after }).filter((name) =>
        olderRequests.some((request) => hasSameValue(name, request.after as T, currentRecord)),
      );
      const values = Object.fromEntries(overwrittenFields.map((name) => [name, after[name]]));
      const restoredRecord = applyEdit(
        currentRecord,
        { before, after: { ...before, ...values } },
        entryIds,
      );
      return isSameContent(restoredRecord, currentRecord)
        ? undefined
        : { id, before: currentRecord, after: restoredRecord };
    },
    mustWaitFor: (edit, olderRequest) => {
      const isUploadedBy = (name: keyof T, { before, after }: Edit<T>) =>
        !isSameJson(before[name], after[name]);
      return fileFields.some(
        (name) =>
          isUploadedBy(name, edit) &&
          isUploadedBy(name, olderRequest as Edit<T>) &&
          !isSameJson(edit.after[name], (olderRequest as Edit<T>).after[name]),
      );
    },
    async verify({ id, ...edit }) {
      const currentRecord = await fetch(id);
      const isSaved = isSameContent(applyEdit(currentRecord, edit, entryIds), currentRecord);
      return isSaved ? { message: message() } : undefined;
    },
    isIdempotent: true,
  };
}

/** Ignores spaces around texts, which the backend may remove. */
const equalsIgnoringSpaces = (a: object, b: object) => equals(trimValues(a), trimValues(b));

const trimValues = (item: object) =>
  Object.values(item).map((value) => (typeof value === 'string' ? value.trim() : value));
