import { Field } from '#/core/records/fields';
import { anythingKind } from '#/core/records/kinds';

/**
 * A record that a page cannot do without. Only its type is imported: everybody knows the routes, and
 * the first screen must not load every feature's records with them.
 */
export function given<T>(): Field<T> {
  return new Field(anythingKind, undefined, () => {
    throw new TypeError('A route lacks the record that its page shows');
  });
}
