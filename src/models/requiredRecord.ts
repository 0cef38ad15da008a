import { anyValueKind } from '#/core/records/fieldKinds';
import { Field } from '#/core/records/fields';

/**
 * A record that a page requires. Routes import only its type, so that the first page doesn't load the records
 * of all features.
 */
export function requiredRecord<T>(): Field<T> {
  return new Field(anyValueKind, undefined, () => {
    throw new TypeError('A route lacks the record that its page shows');
  });
}
