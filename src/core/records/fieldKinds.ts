import { MAX_NAME_LENGTH, toReadableText, truncate } from '#/core/format/truncate';
import { print } from './printing';

/** A response that doesn't match the declaration of its record. */
export class DecodingError extends Error {
  override name = 'DecodingError';
}

export interface FieldKind<T> {
  readonly name: string;
  decode(json: unknown): T;
  /**
   * Whether an empty string counts as a missing value. Some databases store one instead of a date
   * or a number.
   */
  readonly isBlankAbsent?: boolean;
  /** Returns the default of a field that must have a value. */
  readonly empty: () => T;
  /** Copies a value that was passed to the constructor, for example to freeze a list. */
  readonly copyValue?: (value: T) => T;
  readonly print?: (value: T) => string;
  readonly equals?: (a: T, b: T) => boolean;
  readonly nested?: RecordType<unknown>;
  readonly isList?: boolean;
}

// biome-ignore lint/suspicious/noExplicitAny: a record has fields of different types
export type AnyFieldKind = FieldKind<any>;

export interface RecordType<T> {
  // biome-ignore lint/suspicious/noExplicitAny: each record has its own constructor arguments
  new (values?: any): T;
  readonly printedName: string;
  fromJson(json: unknown): unknown;
}

export const isAbsent = (json: unknown, { isBlankAbsent }: AnyFieldKind): boolean =>
  json === undefined ||
  json === null ||
  (isBlankAbsent === true && typeof json === 'string' && json.trim() === '');

export function throwDecodingError(expected: string, json: unknown): never {
  const actual = Array.isArray(json) ? 'a list' : json === null ? 'null' : `a ${typeof json}`;
  throw new DecodingError(`expected ${expected}, found ${actual}`);
}

export const stringKind: FieldKind<string> = {
  name: 'text',
  decode: (json) => (typeof json === 'string' ? json : throwDecodingError('a text', json)),
  empty: () => '',
};

/**
 * A text that people have written. It is truncated if it's too long to show. A text that consists
 * only of spaces counts as empty.
 */
const userTextKind = (shorten: (text: string) => string): FieldKind<string> => ({
  ...stringKind,
  decode: (json) => {
    const text = shorten(stringKind.decode(json));
    return text.trim() && text;
  },
});

/** Short text, such as a name or a title. */
export const shortTextKind = userTextKind((text) => truncate(text, MAX_NAME_LENGTH));

/** Long text, such as a description. */
export const longTextKind = userTextKind(toReadableText);

// The JSON parser returns 1 for 1.0, so both are accepted as integers.
export const integerKind: FieldKind<number> = {
  name: 'integer',
  isBlankAbsent: true,
  decode: (json) =>
    Number.isInteger(json) ? (json as number) : throwDecodingError('an integer', json),
  empty: () => 0,
};

export const decimalKind: FieldKind<number> = {
  name: 'real',
  isBlankAbsent: true,
  decode: (json) => (typeof json === 'number' ? json : throwDecodingError('a number', json)),
  empty: () => 0,
  print: (value) => (Number.isInteger(value) ? value.toFixed(1) : String(value)),
};

export const booleanKind: FieldKind<boolean> = {
  name: 'truth',
  decode: (json) => (typeof json === 'boolean' ? json : throwDecodingError('a truth value', json)),
  empty: () => false,
};

export const anyValueKind: FieldKind<unknown> = {
  name: 'anything',
  decode: (json) => json,
  empty: () => undefined,
};

export const dateTimeKind: FieldKind<Date> = {
  name: 'dateTime',
  isBlankAbsent: true,
  decode: (json) => parseDateTime(json) ?? throwDecodingError('a date', json),
  empty: () => new Date(),
};

/** A calendar day. The time and time zone are ignored, so that everybody sees the same day. */
export const dayKind: FieldKind<Date> = {
  ...dateTimeKind,
  name: 'day',
  decode: (json) => dateTimeKind.decode(typeof json === 'string' ? json.slice(0, 10) : json),
};

const isoDateTime =
  /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d)(?::?(\d\d)(?::?(\d\d)(?:[.,](\d+))?)?)? ?(?:(Z)|([+-]\d\d)(?::?(\d\d))?)?)?$/i;

/**
 * Parses an ISO 8601 date. Without a time zone, it means local time. Missing parts are added first,
 * because browsers reject short forms that databases use, such as the time zone "+05".
 */
function parseDateTime(json: unknown): Date | undefined {
  const match = typeof json === 'string' ? isoDateTime.exec(json) : undefined;
  if (!match) return undefined;
  const [, day, hour = '00', minute = '00', second = '00', fraction = ''] = match;
  const [utc = '', zoneHour, zoneMinute = '00'] = match.slice(6);
  const zone = zoneHour ? `${zoneHour}:${zoneMinute}` : utc.toUpperCase();
  const milliseconds = fraction.slice(0, 3).padEnd(3, '0');
  const date = new Date(`${day}T${hour}:${minute}:${second}.${milliseconds}${zone}`);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

export function nestedKind<T>(type: RecordType<T>): FieldKind<T> {
  let empty: T | undefined;
  return {
    name: type.printedName,
    nested: type,
    decode: (json) => type.fromJson(json) as T,
    empty: () => {
      empty ??= new type();
      return empty;
    },
  };
}

const emptyList = Object.freeze([]);

export function listKind<T>(item: FieldKind<T>, allowsGaps = false): FieldKind<readonly T[]> {
  return {
    name: `list of ${item.name}`,
    nested: item.nested,
    isList: true,
    decode(json) {
      if (!Array.isArray(json)) return throwDecodingError('a list', json);
      const items = new Array<T>(json.length);
      for (let index = 0; index < json.length; index++) {
        const element = json[index];
        items[index] = allowsGaps && isAbsent(element, item) ? (null as T) : item.decode(element);
      }
      return Object.freeze(items);
    },
    empty: () => emptyList as readonly T[],
    copyValue: (list) => (Object.isFrozen(list) ? list : Object.freeze([...list])),
    print: (list) => `[${list.map((element) => printWith(item, element)).join(', ')}]`,
  };
}

function printWith<T>(kind: FieldKind<T>, value: T): string {
  return kind.print && value !== null && value !== undefined ? kind.print(value) : print(value);
}
