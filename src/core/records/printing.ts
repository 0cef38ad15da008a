import { isSecretKey, MASK, maskSecrets } from '#/core/maskSecrets';
import { equalsValue, isPlainObject } from './equality';

/** Longer texts are cut in the log: to search millions of letters for secrets takes seconds. */
const MAX_PRINTED_LENGTH = 100_000;

/** Ends between two words: half a link may have lost what tells that there is a secret in it. */
const truncateForLog = (text: string) =>
  `${text.slice(0, MAX_PRINTED_LENGTH).replace(/[\s"'()][^\s"'()]*$/, '')} …`;

/** The printed form of any value, as the log shows it. Secrets in maps and addresses are masked. */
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
  // First, since JSON can hold members of any name, such as "toString".
  if (isPlainObject(value)) return printEntries(Object.entries(value));
  if (equalsValue in value) return String(value); // A record masks its own fields.
  if (value.toString === Object.prototype.toString) return value.constructor.name;
  return maskSecrets(String(value));
}

function printEntries(entries: Iterable<[unknown, unknown]>): string {
  const members = Array.from(entries, ([key, value]) => {
    const hidden = isSecretKey(String(key)) && value !== null && value !== undefined;
    return `${print(key)}: ${hidden ? MASK : print(value)}`;
  });
  return `{${members.join(', ')}}`;
}
