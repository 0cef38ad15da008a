import { equals } from '#/core/records/equality';

/**
 * Compares values of which one may have been stored as JSON, which drops `undefined` and classes.
 */
export const isSameJson = (a: unknown, b: unknown) => equals(toStoredJson(a), toStoredJson(b));

const toStoredJson = (value: unknown) => JSON.parse(JSON.stringify(value) ?? 'null');
