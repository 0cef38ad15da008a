/*
 * Builds record classes at runtime from a description of their fields. `record` prepares lists of
 * names, fields and JSON keys once per class, and the methods walk through them by index. A new
 * object is filled in one of two ways: `assignFields` takes values from the app without checking
 * their types, and `decodeFields` checks and converts JSON. Both write a default where a value is
 * missing. Equality and hashing must treat fields alike, so that equal records have equal hashes.
 */
import { MASK } from '#/core/maskSecrets';
import { combineHashes, equals, equalsValue, hashOf, hashText, hashValue } from './equality';
import { DecodingError, isAbsent, throwDecodingError } from './fieldKinds';
import { type Field, isObject } from './fields';
import { print } from './printing';

// biome-ignore lint/suspicious/noExplicitAny: a record has fields of different types
export type Fields = Readonly<Record<string, Field<any>>>;
export type ValuesOf<F extends Fields> = { readonly [K in keyof F]: F[K]['value'] };
/** The argument of a record's constructor. All fields can be left out or `null`. */
export type RecordInput<F extends Fields> = { readonly [K in keyof F]?: F[K]['value'] | null };

interface RecordMethods<F extends Fields> {
  copyWith(changes: RecordInput<F>): this;
  /** Returns an object with a JSON key for each field. Missing values are `null`. */
  toJson(): Record<string, unknown>;
}

export interface RecordClass<F extends Fields> {
  new (values?: RecordInput<F>): ValuesOf<F> & RecordMethods<F>;
  readonly printedName: string;
  readonly fields: F;
  /** Decodes a response. Throws a `DecodingError` if any value has the wrong type. */
  fromJson<T>(this: new () => T, json: unknown): T;
}

/**
 * This symbol isn't exported, so callers elsewhere can't select decoding through the constructor.
 * They have to use `fromJson`, which first checks that the JSON is an object.
 */
const isFromReply = Symbol('fromReply');
type Values = Record<string, unknown>;

/**
 * Declares an immutable record. Its fields define the type, the constructor with defaults,
 * `copyWith`, the conversion from and to JSON, equality, the hash and the printed form.
 */
export function record<F extends Fields>(printedName: string, fields: F): RecordClass<F> {
  const names = Object.keys(fields);
  const fieldList = Object.values(fields);
  const count = names.length;
  // Index `i` means the same field in `names`, `fieldList` and `keys`. A field without a JSON key
  // uses its property name, so `name: string()` is stored under "name".
  const keys = names.map((name, index) => fieldList[index]?.key ?? name);
  const typeHash = hashText(printedName);

  class Record_ {
    static readonly printedName = printedName;
    static readonly fields = fields;

    constructor(values?: Values, source?: typeof isFromReply) {
      if (source === isFromReply) decodeFields(this as Values, values as Values);
      else assignFields(this as Values, values ?? {});
    }

    static fromJson(
      this: new (
        json: Values,
        source: typeof isFromReply,
      ) => unknown,
      json: unknown,
    ) {
      if (!isObject(json)) return throwDecodingError(`an object for ${printedName}`, json);
      // `this` is the class on which the method was called, so `Badge.fromJson` returns a `Badge`
      // with the methods of that subclass.
      return new this(json, isFromReply);
    }

    copyWith(changes: Values) {
      // The changes come last, so they win over current values. The result passes through
      // `assignFields`, where `null` or `undefined` resets a field to its default.
      return new (this.constructor as typeof Record_)({ ...this, ...changes });
    }

    toJson(): Values {
      const json: Values = {};
      for (let index = 0; index < count; index++) {
        // `JSON.stringify` drops keys whose value is `undefined`; `null` keeps them in the output.
        json[keys[index] as string] = (this as Values)[names[index] as string] ?? null;
      }
      return json;
    }

    /** `JSON.stringify` calls this method. */
    toJSON() {
      return this.toJson();
    }

    [equalsValue](other: Values): boolean {
      for (let index = 0; index < count; index++) {
        const name = names[index] as string;
        const mine = (this as Values)[name];
        const otherValue = other[name];
        if (mine === otherValue) continue;
        const { isCompared, kind } = fieldList[index] as Field<unknown>;
        if (!isCompared) continue;
        // A kind's own comparison only receives values that are present. If one side is missing,
        // the general `equals` decides.
        const usesKindEquality = kind.equals && mine !== undefined && otherValue !== undefined;
        if (!(usesKindEquality ? kind.equals?.(mine, otherValue) : equals(mine, otherValue)))
          return false;
      }
      return true;
    }

    /**
     * For kinds with their own equality, only the presence of a value counts, as 1 or 0. Two
     * values that such a kind considers equal could have different hashes, which would break
     * lookups by hash.
     */
    [hashValue](): number {
      return fieldList.reduce((hash, { isCompared, kind }, index) => {
        const value = (this as Values)[names[index] as string];
        if (!isCompared) return hash;
        return combineHashes(hash, kind.equals ? Number(value !== undefined) : hashOf(value));
      }, typeHash);
    }

    toString(): string {
      const printedFields = fieldList.map((field, index) => {
        const name = names[index] as string;
        return `${name}: ${printField(field, (this as Values)[name])}`;
      });
      return `${printedName}(${printedFields.join(', ')})`;
    }
  }

  function assignFields(target: Values, values: Values): void {
    for (let index = 0; index < count; index++) {
      const { kind, getDefault } = fieldList[index] as Field<unknown>;
      const name = names[index] as string;
      const value = values[name];
      // Only `undefined` and `null` count as missing here. An empty string, 0 and `false` are
      // kept.
      if (value === undefined || value === null) target[name] = getDefault();
      else target[name] = kind.copyValue ? kind.copyValue(value) : value;
    }
  }

  function decodeFields(target: Values, json: Values): void {
    // Declared outside the `try` block so that the `catch` block can still tell which field
    // failed.
    let index = 0;
    try {
      for (; index < count; index++) {
        const value = json[keys[index] as string];
        const { kind, getDefault } = fieldList[index] as Field<unknown>;
        // What counts as missing depends on the kind: an empty string is missing for a number, but
        // valid for a string.
        target[names[index] as string] = isAbsent(value, kind) ? getDefault() : kind.decode(value);
      }
    } catch (error) {
      if (!(error instanceof DecodingError)) throw error;
      throw new DecodingError(`${printedName}.${names[index]}: ${error.message}`);
    }
  }

  return Record_ as unknown as RecordClass<F>;
}

function printField({ isSecret, kind }: Field<unknown>, value: unknown): string {
  if (value === undefined) return 'null';
  // Missing and empty secrets print as they are, which shows that nothing was set. Other secret
  // values are masked.
  if (isSecret && value !== '') return MASK;
  return kind.print ? kind.print(value) : print(value);
}
