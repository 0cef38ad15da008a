import { anyValueKind } from '#/core/records/fieldKinds';
import { Field } from '#/core/records/fields';

/**
 * A record that a page cannot do without. Only its type is imported: everybody knows the routes, and
 * the first screen must not load every feature's records with them.
 */
export function requiredRecord<T>(): Field<T> {
  return new Field(anyValueKind, undefined, () => {
    throw new TypeError('A route lacks the record that its page shows');
  });
}
