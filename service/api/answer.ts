import type { AnyKind, RecordType } from '#/core/records/kinds';
import type { Fields, RecordClass } from '#/core/records/record';

/** The field values of a record. Nested records can be given as plain objects, too. */
type Given<T> = T extends Date | string | number | boolean | undefined
  ? T
  : T extends readonly (infer Item)[]
    ? readonly Given<Item>[]
    : T extends { toJson(): unknown }
      ? { readonly [Name in Exclude<keyof T, 'copyWith' | 'toJson'>]?: Given<T[Name]> | null }
      : T;

/** Creates a response record from the values of its `data`. */
export const answer = <T extends { readonly data?: unknown }>(
  form: RecordType<T>,
  data: Given<T['data']>,
): T => fill(form, { data } as Given<T>);

/** Creates a record from plain values. Nested objects become records, as its fields declare. */
export function fill<T>(form: RecordType<T>, values: Given<T>): T {
  if (values instanceof form) return values;
  const { fields } = form as unknown as RecordClass<Fields>;
  const entries = Object.entries(values as object).map(([name, value]) => {
    const kind = fields[name]?.kind;
    return [name, kind && value ? inRecords(kind, value) : value];
  });
  return new form(Object.fromEntries(entries));
}

function inRecords({ nested, many }: AnyKind, value: unknown): unknown {
  if (!nested) return value;
  return many && Array.isArray(value)
    ? value.map((each) => fill(nested, each))
    : fill(nested, value);
}
