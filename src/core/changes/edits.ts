import { Overtaken } from '#/core/failures/overtaken';
import { type Edit, type EntryIds, withEdit } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import type { Change, Done } from './change';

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
    Change<EditOf<T>, Done, T | undefined> {
  /** Where the draft of such an edit is written. */
  readonly placeOf: (id: string) => string;
}

export function editing<T extends object>(editable: Editable<T>): Editing<T> {
  const { kind, name, fetch, save, message, ids, saysSame = isAlike, uploads = [] } = editable;
  /** Whether others have given something newer, which the user hasn't seen. */
  const isOvertaken = (current: T, { before, after }: Edit<T>, known: T) =>
    (Object.keys(current) as (keyof T)[]).some((name) => {
      // Lists merge by entry.
      const isBeyondTelling = Array.isArray(current[name]) || uploads.includes(name);
      if (isBeyondTelling || equals(after[name], before[name])) return false;
      const isThere = (one: T) => saysSame({ ...current, [name]: one[name] }, current);
      return !isThere(known) && !isThere(after);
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
      note?.(current);
      const next = withEdit(current, edit, ids);
      const told = equals(next, current) ? undefined : await save(id, next, current);
      return { message: typeof told === 'string' && told ? told : message() };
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
