import type { AnyFieldKind, RecordType } from '#/core/records/fieldKinds';
import type { Fields, RecordClass } from '#/core/records/record';

/** The field values of a record. Nested records can be given as plain objects, too. */
type RecordValues<T> = T extends Date | string | number | boolean | undefined
  ? T
  : T extends readonly (infer Item)[]
    ? readonly RecordValues<Item>[]
    : T extends { toJson(): unknown }
      ? {
          readonly [Name in Exclude<keyof T, 'copyWith' | 'toJson'>]?: RecordValues<T[Name]> | null;
        }
      : T;

/** Creates a response record from the values of its `data`. */
export const createReply = <T extends { readonly data?: unknown }>(
  form: RecordType<T>,
  data: RecordValues<T['data']>,
): T => createRecord(form, { data } as RecordValues<T>);

/** Creates a record from plain values. Nested objects become records, as its fields declare. */
export function createRecord<T>(form: RecordType<T>, values: RecordValues<T>): T {
  if (values instanceof form) return values;
  const { fields } = form as unknown as RecordClass<Fields>;
  const entries = Object.entries(values as object).map(([name, value]) => {
    const kind = fields[name]?.kind;
    return [name, kind && value ? createNested(kind, value) : value];
  });
  return new form(Object.fromEntries(entries));
}

function createNested({ nested, isList }: AnyFieldKind, value: unknown): unknown {
  if (!nested) return value;
  return isList && Array.isArray(value)
    ? value.map((each) => createRecord(nested, each))
    : createRecord(nested, value);
}
