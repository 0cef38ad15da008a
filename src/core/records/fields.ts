import {
  type AnyFieldKind,
  anyValueKind,
  booleanKind,
  dateTimeKind,
  dayKind,
  decimalKind,
  type FieldKind,
  integerKind,
  listKind,
  longTextKind,
  nestedKind,
  type RecordType,
  shortTextKind,
  stringKind,
  throwDecodingError,
} from './fieldKinds';

/**
 * A field of a record. With a JSON key, it belongs to a response and may be `undefined`. Without
 * one, it belongs to a record of the app and always has a value, by default the empty value of its
 * type.
 */
export class Field<T> {
  /** The type of the field's values. This property only exists for TypeScript. */
  declare readonly value: T;

  constructor(
    readonly kind: AnyFieldKind,
    readonly key: string | undefined,
    readonly getDefault: () => unknown,
    readonly isSecret = false,
    readonly isCompared = true,
  ) {}

  withDefault(value: NonNullable<T>): Field<NonNullable<T>> {
    const defaultCopy = this.kind.copyValue ? this.kind.copyValue(value) : value;
    return new Field(this.kind, this.key, () => defaultCopy, this.isSecret, this.isCompared);
  }

  optional(): Field<T | undefined> {
    return new Field(this.kind, this.key, () => undefined, this.isSecret, this.isCompared);
  }

  /** Masks the value in logs. It is still compared. */
  secret(): Field<T> {
    return new Field(this.kind, this.key, this.getDefault, true, this.isCompared);
  }

  notCompared(): Field<T> {
    return new Field(this.kind, this.key, this.getDefault, this.isSecret, false);
  }
}

interface FieldFactory<T> {
  (): Field<T>;
  (key: string): Field<T | undefined>;
}

function field<T>(kind: FieldKind<T>, key?: string): Field<T> {
  return new Field(kind, key, key === undefined ? kind.empty : () => undefined);
}

const fieldFactory = <T>(kind: FieldKind<T>) =>
  ((key?: string) => field(kind, key)) as FieldFactory<T>;

export const string = fieldFactory(stringKind);
export const shortText = fieldFactory(shortTextKind);
export const longText = fieldFactory(longTextKind);
export const integer = fieldFactory(integerKind);
export const decimal = fieldFactory(decimalKind);
export const boolean = fieldFactory(booleanKind);
export const dateTime = fieldFactory(dateTimeKind);
export const day = fieldFactory(dayKind);
export const anyValue = fieldFactory(anyValueKind);

export function nested<T>(type: RecordType<T>): Field<T>;
export function nested<T>(type: RecordType<T>, key: string): Field<T | undefined>;
export function nested<T>(type: RecordType<T>, key?: string): Field<T | undefined> {
  return field(nestedKind(type), key);
}

type Item<T> = RecordType<T> | Field<T>;

/**
 * A frozen list of records or plain values: `list(Comment, 'comments')`, `list(string(), 'names')`.
 */
export function list<T>(item: Item<T>): Field<readonly T[]>;
export function list<T>(item: Item<T>, key: string): Field<readonly T[] | undefined>;
export function list<T>(item: Item<T>, key?: string): Field<readonly T[] | undefined> {
  if (!(item instanceof Field)) return field(listKind(nestedKind(item)), key);
  const allowsGaps = item.getDefault() === undefined && item.kind !== anyValueKind;
  return field(listKind<T>(item.kind, allowsGaps), key);
}

/** An object with any keys and values, copied and frozen. */
export const map = fieldFactory<Readonly<Record<string, unknown>>>({
  name: 'map',
  decode: (json) => (isObject(json) ? json : throwDecodingError('an object', json)),
  empty: () => emptyMap,
  copyValue: (value) => (Object.isFrozen(value) ? value : Object.freeze({ ...value })),
});

const emptyMap = Object.freeze({});

export function isObject(json: unknown): json is Record<string, unknown> {
  return typeof json === 'object' && json !== null && !Array.isArray(json);
}

export const set = fieldFactory<ReadonlySet<string>>({
  name: 'set',
  decode: (json) => new Set(listKind(stringKind).decode(json)),
  empty: () => new Set(),
});

/**
 * An object that is compared by reference, such as an error, a view or a member of an enumeration.
 */
export function reference<T>(): Field<T | undefined> {
  return field<T>({
    name: 'object',
    decode: (json) => throwDecodingError('nothing', json),
    empty: () => undefined as T,
    equals: (a, b) => a === b,
  }).optional();
}

export function referenceList<T>(): Field<readonly T[]> {
  return list(anyValue()) as Field<readonly T[]>;
}

/** A callback. Any two callbacks count as equal. */
export function callback<T extends (...values: never[]) => unknown>(): Field<T | undefined> {
  return field<T>({
    name: 'callback',
    decode: (json) => throwDecodingError('nothing', json),
    empty: () => undefined as unknown as T,
    equals: () => true,
  }).optional();
}

/**
 * A member of an enumeration, stored by its name. It may be `undefined` unless `withDefault` is
 * used.
 */
export function enumMember<M extends Readonly<Record<string, object>>>(
  members: M,
): Field<M[keyof M] | undefined> {
  return field<M[keyof M]>({
    name: 'choice',
    decode: (json) => {
      const isKnown = typeof json === 'string' && Object.hasOwn(members, json);
      return isKnown ? (members[json] as M[keyof M]) : throwDecodingError('a known name', json);
    },
    empty: () => undefined as unknown as M[keyof M],
    equals: (a, b) => a === b,
  }).optional();
}
