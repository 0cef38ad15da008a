import type { Fields } from '#/core/records/record';
import { readTable, type SlotValue, writeTable } from './flatTable';

type Entity<T> = { readonly fields: Fields } & (new (values: Record<string, SlotValue>) => T);

/**
 * Encodes a record. The fields are stored in the order of their declaration, and the first one is
 * the id.
 */
export function writeObject<T extends object>(type: Entity<T>, record: T): Uint8Array<ArrayBuffer> {
  const names = Object.keys(type.fields) as (keyof T)[];
  const [id, ...others] = names.map((name) => record[name] as SlotValue);
  // The storage format has an additional, empty slot at the end.
  return writeTable([id ?? 0, ...others, undefined]);
}

export function readObject<T>(type: Entity<T>, bytes: Uint8Array): T {
  const table = readTable(bytes);
  const values: Record<string, SlotValue> = {};
  Object.entries(type.fields).forEach(([name, { kind }], slot) => {
    values[name] = kind.name === 'integer' ? table.integer(slot) : table.text(slot);
  });
  return new type(values);
}
