import { ConflictException } from '#/core/failures/conflictException';
import { applyEdit, type Edit, type EntryIdGetters } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import type { Submission, SubmissionResult } from './submission';
import { isSameJson } from './submissionTimeouts';

/**
 * A thing that others may change as well, declared once. The backend mostly takes the whole record: it is
 * asked for once more, and only what the user has changed is put into it.
 *
 *     export const groupEdit = editSubmission({
 *       kind: 'group',
 *       name: ({ groupName }) => groupName,
 *       fetch: async (id) => formOf(await run(fetchWholeGroup, id)),
 *       save: (id, next) => run(updateGroup, { id, ...next }),
 *       message: () => text('changes_saved'),
 *     });
 */
export interface EditableRecord<T extends object> {
  /** Stands in what is stored, so it stays the same. */
  readonly kind: string;
  /** What the person calls it. */
  readonly name: (changed: T, id: string) => string;
  /** The thing as it is by now. What can't be read must fail: it is written back. */
  readonly fetch: (id: string) => Promise<T>;
  /**
   * Its operation has no `mayRepeat`: a call that was sent again without a word might arrive after a later edit.
   * It may give the backend's own message.
   */
  readonly save: (id: string, next: T, current: T) => Promise<unknown>;
  /** Says that it is done, where the backend has said nothing. */
  readonly message: () => string;
  readonly entryIds?: EntryIdGetters<T>;
  /** Whether two say the same, where the backend may write that in more than one way. */
  readonly isSameContent?: (one: T, b: T) => boolean;
  /** Fields with a file, which gets another name on its way: nobody can tell whose is there by now. */
  readonly fileFields?: readonly (keyof T)[];
}

/** What the user has changed in the thing with this id. */
export interface RecordEdit<T> extends Edit<T> {
  readonly id: string;
}

/** Such an edit as a change. */
export interface EditSubmission<T extends object>
  extends Omit<EditableRecord<T>, 'name' | 'message'>,
    Submission<RecordEdit<T>, SubmissionResult, readonly Edit<T>[] | undefined> {
  /** Where the draft of such an edit is written. */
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
  /** The edited fields, without those whose value the backend renames. */
  const editedFields = (current: T, { before, after }: Edit<T>) =>
    (Object.keys(current) as (keyof T)[]).filter(
      (name) => !fileFields.includes(name) && !equals(after[name], before[name]),
    );
  const hasSameValue = (name: keyof T, one: T, current: T) =>
    isSameJson(one[name], current[name]) ||
    isSameContent({ ...current, [name]: one[name] }, current);
  /** Whether others have entered a newer value, which the user hasn't seen. Lists merge by entry. */
  const hasConflict = (current: T, edit: Edit<T>, previous: readonly Edit<T>[]) =>
    editedFields(current, edit)
      .filter((name) => !Array.isArray(current[name]))
      .some((name) => {
        const versions = [edit, ...previous].flatMap(({ before, after }) => [before, after]);
        return !versions.some((one) => hasSameValue(name, one, current));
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
    async send({ id, ...edit }, previous, note) {
      const current = await fetch(id);
      if (previous && hasConflict(current, edit, previous)) throw new ConflictException();
      const next = applyEdit(current, edit, entryIds);
      if (equals(next, current)) return { message: message() };
      note?.({ before: current, after: next });
      const response = await save(id, next, current);
      return { message: typeof response === 'string' && response ? response : message() };
    },
    async restoring({ id, before, after }, older) {
      const current = await fetch(id);
      const overwritten = editedFields(current, { before, after }).filter((name) =>
        older.some((one) => hasSameValue(name, one.after as T, current)),
      );
      const values = Object.fromEntries(overwritten.map((name) => [name, after[name]]));
      const restored = applyEdit(current, { before, after: { ...before, ...values } }, entryIds);
      return isSameContent(restored, current)
        ? undefined
        : { id, before: current, after: restored };
    },
    mustWaitFor: (edit, older) => {
      const isUploadedBy = (name: keyof T, { before, after }: Edit<T>) =>
        !isSameJson(before[name], after[name]);
      return fileFields.some(
        (name) =>
          isUploadedBy(name, edit) &&
          isUploadedBy(name, older as Edit<T>) &&
          !isSameJson(edit.after[name], (older as Edit<T>).after[name]),
      );
    },
    async verify({ id, ...edit }) {
      const current = await fetch(id);
      const isSaved = isSameContent(applyEdit(current, edit, entryIds), current);
      return isSaved ? { message: message() } : undefined;
    },
    isIdempotent: true,
  };
}

/** Blanks around a text may be gone once it is saved. */
const equalsIgnoringSpaces = (a: object, b: object) => equals(trimValues(a), trimValues(b));

const trimValues = (item: object) =>
  Object.values(item).map((value) => (typeof value === 'string' ? value.trim() : value));
