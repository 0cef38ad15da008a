import { applyEdit, type EntryIdGetters } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import { isBlobUrl } from '#/platform/draftFiles';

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
export interface EditSubmission<T extends object> {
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
  /** Replaces uploads by the stored files, which may be part of the first `savedCount` versions. */
  replaceUploads?(versions: readonly T[], currentRecord: T, savedCount: number): readonly T[];
}

export const editSubmission = <T extends object>(declaration: EditSubmission<T>) => declaration;

/**
 * Repeats the user's changes on the current record, from version to version. Returns the record, and
 * what it becomes with each change. Fields that the user hasn't touched keep the values of others.
 * @param savedCount the number of versions that the current record may already contain
 */
export function replayChanges<T extends object>(
  { entryIds, replaceUploads }: EditSubmission<T>,
  currentRecord: T,
  ownVersions: readonly T[],
  savedCount = 1,
): readonly T[] {
  const versions = replaceUploads?.(ownVersions, currentRecord, savedCount) ?? ownVersions;
  const newVersions = [currentRecord];
  for (const [index, after] of versions.slice(1).entries()) {
    const edit = { before: versions[index] as T, after };
    newVersions.push(applyEdit(newVersions[index] as T, edit, entryIds));
  }
  return newVersions;
}

/**
 * Returns whether others have changed an edited field to a value that the user hasn't seen. Lists
 * can't conflict, since they are merged by entry.
 */
export function hasConflict<T extends object>(
  submission: EditSubmission<T>,
  currentRecord: T,
  versions: readonly T[],
): boolean {
  const isKnown = fieldMatcher(submission, currentRecord, versions);
  const isEdited = (name: keyof T) =>
    !versions.every((version) => equals(version[name], versions[0]?.[name]));
  const names = (Object.keys(currentRecord) as (keyof T)[]).filter(
    (name) => !Array.isArray(currentRecord[name]) && !submission.fileFields?.includes(name),
  );
  return names.some((name) => isEdited(name) && !isKnown(name));
}

/** Returns whether the backend has saved all versions. A new file counts as the user's upload. */
export function isSaved<T extends object>(
  submission: EditSubmission<T>,
  currentRecord: T,
  versions: readonly T[],
  replacedRecord: T,
): boolean {
  const newRecord = replayChanges(submission, currentRecord, versions, versions.length).at(-1) as T;
  const isStored = fieldMatcher(submission, currentRecord, [newRecord]);
  const isKnown = fieldMatcher(submission, currentRecord, [...versions, replacedRecord]);
  return (Object.keys(currentRecord) as (keyof T)[]).every(
    (name) => isStored(name) || (isBlobUrl(String(newRecord[name])) && !isKnown(name)),
  );
}

/** Returns a function that checks whether one of the versions has the current value of a field. */
const fieldMatcher =
  <T extends object>(submission: EditSubmission<T>, currentRecord: T, versions: readonly T[]) =>
  (name: keyof T): boolean =>
    versions.some((version) =>
      isSameContent(submission, { ...currentRecord, [name]: version[name] }, currentRecord),
    );

/** By default, ignores spaces around texts, which the backend may remove. */
const isSameContent = <T extends object>(submission: EditSubmission<T>, a: T, b: T) =>
  submission.isSameContent?.(a, b) ?? equals(trimValues(a), trimValues(b));

const trimValues = (record: object) =>
  Object.values(record).map((value) => (typeof value === 'string' ? value.trim() : value));
