import { equals } from '#/core/records/equality';

/**
 * Compares two values as JSON. One of them may have been stored, and lost its class and `undefined`
 * fields.
 */
export const isSameJson = (a: unknown, b: unknown) => equals(toStoredJson(a), toStoredJson(b));

const toStoredJson = (value: unknown) => JSON.parse(JSON.stringify(value) ?? 'null');
