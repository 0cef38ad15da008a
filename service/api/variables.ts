import { isObject } from '#/core/records/fields';

/** What an operation is asked with. The app may leave out any of it. */
export type Variables = Readonly<Record<string, unknown>>;

export function textIn(variables: Variables, name: string, otherwise = ''): string {
  const value = variables[name];
  return typeof value === 'string' || typeof value === 'number' ? String(value) : otherwise;
}

export function numberIn(variables: Variables, name: string, otherwise = 0): number {
  const value = Number(variables[name] ?? Number.NaN);
  return Number.isFinite(value) ? value : otherwise;
}

/** Variables within variables. */
export function mapIn(variables: Variables, name: string): Variables {
  const value = variables[name];
  return isObject(value) ? value : {};
}

/** The part of a list that "offset" and "limit" ask for. */
export function pageOf<T>(list: readonly T[], variables: Variables): readonly T[] {
  const offset = numberIn(variables, 'offset');
  return list.slice(offset, offset + numberIn(variables, 'limit', 10));
}
