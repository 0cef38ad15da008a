import {
  type AnyKind,
  anythingKind,
  dateTimeKind,
  dayKind,
  integerKind,
  type Kind,
  listKind,
  nestedKind,
  proseKind,
  type RecordType,
  realKind,
  refuse,
  textKind,
  truthKind,
  wordsKind,
} from './kinds';

/**
 * One field of a record. With a JSON key it may be absent, as in replies; without one it always
 * has a value, as in the app's own records: the empty value of its kind where none was given.
 */
export class Field<T> {
  /** Only for the type checker. */
  declare readonly value: T;

  constructor(
    readonly kind: AnyKind,
    readonly key: string | undefined,
    readonly absent: () => unknown,
    readonly isSecret = false,
    readonly isCompared = true,
  ) {}

  /** The value that stands for an absent one. */
  or(value: NonNullable<T>): Field<NonNullable<T>> {
    const own = this.kind.own ? this.kind.own(value) : value;
    return new Field(this.kind, this.key, () => own, this.isSecret, this.isCompared);
  }

  optional(): Field<T | undefined> {
    return new Field(this.kind, this.key, () => undefined, this.isSecret, this.isCompared);
  }

  /** Printed as a mask, still compared. */
  secret(): Field<T> {
    return new Field(this.kind, this.key, this.absent, true, this.isCompared);
  }

  notCompared(): Field<T> {
    return new Field(this.kind, this.key, this.absent, this.isSecret, false);
  }
}

interface FieldMaker<T> {
  (): Field<T>;
  (key: string): Field<T | undefined>;
}

function field<T>(kind: Kind<T>, key?: string): Field<T> {
  return new Field(kind, key, key === undefined ? kind.empty : () => undefined);
}

const maker = <T>(kind: Kind<T>) => ((key?: string) => field(kind, key)) as FieldMaker<T>;

export const text = maker(textKind);
export const words = maker(wordsKind);
export const prose = maker(proseKind);
export const integer = maker(integerKind);
export const real = maker(realKind);
export const truth = maker(truthKind);
export const dateTime = maker(dateTimeKind);
export const day = maker(dayKind);
export const anything = maker(anythingKind);

export function nested<T>(type: RecordType<T>): Field<T>;
export function nested<T>(type: RecordType<T>, key: string): Field<T | undefined>;
export function nested<T>(type: RecordType<T>, key?: string): Field<T | undefined> {
  return field(nestedKind(type), key);
}

type Item<T> = RecordType<T> | Field<T>;

/** A frozen list of records, or of plain values: `list(Comment, 'comments')`, `list(text(), 'names')`. */
export function list<T>(item: Item<T>): Field<readonly T[]>;
export function list<T>(item: Item<T>, key: string): Field<readonly T[] | undefined>;
export function list<T>(item: Item<T>, key?: string): Field<readonly T[] | undefined> {
  if (!(item instanceof Field)) return field(listKind(nestedKind(item)), key);
  const gaps = item.absent() === undefined && item.kind !== anythingKind;
  return field(listKind<T>(item.kind, gaps), key);
}

/** A map from text to any value, copied and frozen. */
export const map = maker<Readonly<Record<string, unknown>>>({
  name: 'map',
  decode: (json) => (isObject(json) ? json : refuse('an object', json)),
  empty: () => emptyMap,
  own: (value) => (Object.isFrozen(value) ? value : Object.freeze({ ...value })),
});

const emptyMap = Object.freeze({});

export function isObject(json: unknown): json is Record<string, unknown> {
  return typeof json === 'object' && json !== null && !Array.isArray(json);
}

/** A set of texts; its order does not count. */
export const set = maker<ReadonlySet<string>>({
  name: 'set',
  decode: (json) => new Set(listKind(textKind).decode(json)),
  empty: () => new Set(),
});

/** An object that the record only carries, such as an error, a view or an enumeration's member. */
export function held<T>(): Field<T | undefined> {
  return field<T>({
    name: 'object',
    decode: (json) => refuse('nothing', json),
    empty: () => undefined as T,
    equals: (a, b) => a === b,
  }).optional();
}

/** A list of such objects, equal when both hold the same ones in the same order. */
export function heldList<T>(): Field<readonly T[]> {
  return list(anything()) as Field<readonly T[]>;
}

/** A callback. Two records differ by it only when one has none. */
export function callback<T extends (...values: never[]) => unknown>(): Field<T | undefined> {
  return field<T>({
    name: 'callback',
    decode: (json) => refuse('nothing', json),
    empty: () => undefined as unknown as T,
    equals: () => true,
  }).optional();
}

/** A member of an enumeration, which is stored by its name; without `or` it may be absent. */
export function choice<M extends Readonly<Record<string, object>>>(
  members: M,
): Field<M[keyof M] | undefined> {
  return field<M[keyof M]>({
    name: 'choice',
    decode: (json) => {
      const isKnown = typeof json === 'string' && Object.hasOwn(members, json);
      return isKnown ? (members[json] as M[keyof M]) : refuse('a known name', json);
    },
    empty: () => undefined as unknown as M[keyof M],
    equals: (a, b) => a === b,
  }).optional();
}
