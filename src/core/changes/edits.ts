import { Overtaken } from '#/core/failures/overtaken';
import { type Edit, type EntryIds, withEdit } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import type { Change, Done } from './change';
import { isSame } from './waiting';

/**
 * A thing that others may change as well, declared once. The backend mostly takes the whole record: it is
 * asked for once more, and only what the user has changed is put into it.
 *
 *     export const groupEdit = editing({
 *       kind: 'group',
 *       name: ({ groupName }) => groupName,
 *       fetch: async (id) => formOf(await run(fetchWholeGroup, id)),
 *       save: (id, next) => run(updateGroup, { id, ...next }),
 *       message: () => text('changes_saved'),
 *     });
 */
export interface Editable<T extends object> {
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
  readonly ids?: EntryIds<T>;
  /** Whether two say the same, where the backend may write that in more than one way. */
  readonly saysSame?: (one: T, other: T) => boolean;
  /** Fields with a file, which gets another name on its way: nobody can tell whose is there by now. */
  readonly uploads?: readonly (keyof T)[];
}

/** What the user has changed in the thing with this id. */
export interface EditOf<T> extends Edit<T> {
  readonly id: string;
}

/** Such an edit as a change. */
export interface Editing<T extends object>
  extends Omit<Editable<T>, 'name' | 'message'>,
    Change<EditOf<T>, Done, readonly Edit<T>[] | undefined> {
  /** Where the draft of such an edit is written. */
  readonly placeOf: (id: string) => string;
}

export function editing<T extends object>(editable: Editable<T>): Editing<T> {
  const { kind, name, fetch, save, message, ids, saysSame = isAlike, uploads = [] } = editable;
  /** The edited fields, without those whose value the backend renames. */
  const editedFields = (current: T, { before, after }: Edit<T>) =>
    (Object.keys(current) as (keyof T)[]).filter(
      (name) => !uploads.includes(name) && !equals(after[name], before[name]),
    );
  const hasSameValue = (name: keyof T, one: T, current: T) =>
    isSame(one[name], current[name]) || saysSame({ ...current, [name]: one[name] }, current);
  /** Whether others have entered a newer value, which the user hasn't seen. Lists merge by entry. */
  const isOvertaken = (current: T, edit: Edit<T>, known: readonly Edit<T>[]) =>
    editedFields(current, edit)
      .filter((name) => !Array.isArray(current[name]))
      .some((name) => {
        const versions = [edit, ...known].flatMap(({ before, after }) => [before, after]);
        return !versions.some((one) => hasSameValue(name, one, current));
      });
  return {
    ...editable,
    kind: `edit of ${kind}`,
    placeOf: (id) => `${kind} ${id}`,
    thing: ({ id }) => id,
    name: ({ id, after }) => name(after, id),
    join: ({ before, after }, edit) => ({ ...edit, before, after: withEdit(after, edit, ids) }),
    async send({ id, ...edit }, known, note) {
      const current = await fetch(id);
      if (known && isOvertaken(current, edit, known)) throw new Overtaken();
      const next = withEdit(current, edit, ids);
      if (equals(next, current)) return { message: message() };
      note?.({ before: current, after: next });
      const told = await save(id, next, current);
      return { message: typeof told === 'string' && told ? told : message() };
    },
    async restoring({ id, before, after }, older) {
      const current = await fetch(id);
      const overwritten = editedFields(current, { before, after }).filter((name) =>
        older.some((one) => hasSameValue(name, one.after as T, current)),
      );
      const values = Object.fromEntries(overwritten.map((name) => [name, after[name]]));
      const restored = withEdit(current, { before, after: { ...before, ...values } }, ids);
      return saysSame(restored, current) ? undefined : { id, before: current, after: restored };
    },
    mustWaitFor: (edit, older) => {
      const isUploadedBy = (name: keyof T, { before, after }: Edit<T>) =>
        !isSame(before[name], after[name]);
      return uploads.some(
        (name) =>
          isUploadedBy(name, edit) &&
          isUploadedBy(name, older as Edit<T>) &&
          !isSame(edit.after[name], (older as Edit<T>).after[name]),
      );
    },
    async verify({ id, ...edit }) {
      const current = await fetch(id);
      const isSaved = saysSame(withEdit(current, edit, ids), current);
      return isSaved ? { message: message() } : undefined;
    },
    isSameTwice: true,
  };
}

/** Blanks around a text may be gone once it is saved. */
const isAlike = (one: object, other: object) => equals(withoutBlanks(one), withoutBlanks(other));

const withoutBlanks = (thing: object) =>
  Object.values(thing).map((value) => (typeof value === 'string' ? value.trim() : value));
