/**
 * Methods of types that are compared by value. Instances of all other classes only equal
 * themselves.
 */
export const equalsValue = Symbol('equalsValue');
export const hashValue = Symbol('hashValue');

interface ValueType {
  [equalsValue](other: this): boolean;
  [hashValue](): number;
}

/**
 * Compares two values deeply: records by their fields, lists in order, sets and maps in any order,
 * dates and URLs by value. `undefined` equals `null`. Records of different classes are never equal.
 */
export function equals(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (a === null || a === undefined) return b === null || b === undefined;
  if (b === null || b === undefined) return false;
  if (typeof a !== 'object' || typeof b !== 'object') return Number.isNaN(a) && Number.isNaN(b);
  if (Array.isArray(a)) return Array.isArray(b) && equalElements(a, b);
  if (a.constructor !== b.constructor) return false;
  if (equalsValue in a) return (a as ValueType)[equalsValue](b as ValueType);
  if (isPlainObject(a)) return equalEntries(Object.entries(a), new Map(Object.entries(b)));
  if (a instanceof Map) return equalEntries([...a], b as Map<unknown, unknown>);
  if (a instanceof Set) return equalSets(a, b as Set<unknown>);
  if (a instanceof Date) return a.getTime() === (b as Date).getTime();
  if (a instanceof URL) return a.href === (b as URL).href;
  return false;
}

function equalElements(a: readonly unknown[], b: readonly unknown[]): boolean {
  if (a.length !== b.length) return false;
  for (let index = 0; index < a.length; index++) {
    if (!equals(a[index], b[index])) return false;
  }
  return true;
}

function equalEntries(a: [unknown, unknown][], b: ReadonlyMap<unknown, unknown>): boolean {
  if (a.length !== b.size) return false;
  if (a.every(([key]) => b.has(key))) return a.every(([key, value]) => equals(value, b.get(key)));
  return equalSets(new Set(a), new Set(b));
}

/** Finds equal members by their hashes, so that the cost grows linearly. */
function equalSets(a: ReadonlySet<unknown>, b: ReadonlySet<unknown>): boolean {
  if (a.size !== b.size) return false;
  const unmatchedValues = new Map<number, unknown[]>();
  for (const member of b) {
    const hash = hashOf(member);
    const bucket = unmatchedValues.get(hash);
    if (bucket) bucket.push(member);
    else unmatchedValues.set(hash, [member]);
  }
  for (const member of a) {
    const bucket = unmatchedValues.get(hashOf(member));
    const index = bucket?.findIndex((other) => equals(member, other)) ?? -1;
    if (index < 0) return false;
    bucket?.splice(index, 1);
  }
  return true;
}

/** Returns a hash that is the same for all values that `equals` considers equal. */
export function hashOf(value: unknown): number {
  switch (typeof value) {
    case 'string':
      return hashText(value);
    case 'number':
      return Number.isInteger(value) ? value | 0 : hashText(String(value));
    case 'boolean':
      return value ? 1231 : 1237;
    case 'object':
      return value === null ? 0 : hashObject(value);
    case 'undefined':
      return 0;
    default:
      return 1;
  }
}

function hashObject(value: object): number {
  if (Array.isArray(value))
    return value.reduce((hash, item) => combineHashes(hash, hashOf(item)), 7);
  if (equalsValue in value) return (value as ValueType)[hashValue]();
  if (isPlainObject(value)) return hashUnordered(Object.entries(value));
  if (value instanceof Map || value instanceof Set) return hashUnordered(value);
  if (value instanceof Date) return hashOf(value.getTime());
  if (value instanceof URL) return hashText(value.href);
  return 2;
}

function hashUnordered(items: Iterable<unknown>): number {
  let hash = 11;
  for (const item of items) hash = (hash + scrambleHash(hashOf(item))) | 0;
  return hash;
}

/**
 * Scrambles a hash before it is added to others. Otherwise, {a: 1, b: 2} and {a: 2, b: 1} would
 * have the same sum.
 */
function scrambleHash(hash: number): number {
  const spread = Math.imul(hash, 0x2c1b3c6d);
  return spread ^ (spread >>> 15);
}

export function combineHashes(hash: number, next: number): number {
  return (Math.imul(hash, 31) + next) | 0;
}

export function hashText(text: string): number {
  let hash = 0;
  for (let index = 0; index < text.length; index++)
    hash = combineHashes(hash, text.charCodeAt(index));
  return hash;
}

export function isPlainObject(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}
