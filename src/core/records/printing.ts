import { isSecretKey, MASK, maskSecrets } from '#/core/maskSecrets';
import { equalsValue, isPlainObject } from './equality';

/**
 * Longer strings are truncated in the log. Searching millions of characters for secrets takes
 * seconds.
 */
const MAX_PRINTED_LENGTH = 100_000;

/** Truncates a string between two words. In half a link, a secret might not be recognized. */
const truncateForLog = (text: string) =>
  `${text.slice(0, MAX_PRINTED_LENGTH).replace(/[\s"'()][^\s"'()]*$/, '')} …`;

/** Converts any value to a string for the log. Secrets in objects and URLs are masked. */
export function print(value: unknown): string {
  if (value === null || value === undefined) return 'null';
  if (typeof value === 'string')
    return maskSecrets(value.length > MAX_PRINTED_LENGTH ? truncateForLog(value) : value);
  if (typeof value === 'function') return 'Function';
  if (typeof value !== 'object') return String(value);
  if (Array.isArray(value)) return `[${value.map(print).join(', ')}]`;
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? 'null' : value.toISOString();
  if (value instanceof Set) return `{${[...value].map(print).join(', ')}}`;
  if (value instanceof Map) return printEntries(value);
  // Check for plain objects before calling their methods, because JSON objects can have keys such
  // as "toString".
  if (isPlainObject(value)) return printEntries(Object.entries(value));
  if (equalsValue in value) return String(value); // Records mask their own secrets.
  if (value.toString === Object.prototype.toString) return value.constructor.name;
  return maskSecrets(String(value));
}

function printEntries(entries: Iterable<[unknown, unknown]>): string {
  const members = Array.from(entries, ([key, value]) => {
    const isHidden = isSecretKey(String(key)) && value !== null && value !== undefined;
    return `${print(key)}: ${isHidden ? MASK : print(value)}`;
  });
  return `{${members.join(', ')}}`;
}
