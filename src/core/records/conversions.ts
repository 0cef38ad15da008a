import { print } from './printing';

/** Converts a number or a string of digits to a whole number. */
export function toInteger(value: unknown): number | undefined {
  if (typeof value === 'number') return Number.isInteger(value) ? value : undefined;
  return typeof value === 'string' && /^\s*[+-]?\d+\s*$/.test(value) ? Number(value) : undefined;
}

/**
 * Converts any value to a string. Some requests return ids, ranks and statuses as numbers, others
 * as strings.
 */
export function toText(value: unknown): string | undefined {
  if (value === null || value === undefined) return undefined;
  return typeof value === 'string' ? value : print(value);
}
