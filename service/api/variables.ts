import { isObject } from '#/core/records/fields';

/** The variables of a request. All of them are optional. */
export type Variables = Readonly<Record<string, unknown>>;

export function getText(variables: Variables, name: string, defaultValue = ''): string {
  const value = variables[name];
  return typeof value === 'string' || typeof value === 'number' ? String(value) : defaultValue;
}

export function getNumber(variables: Variables, name: string, defaultValue = 0): number {
  const value = Number(variables[name] ?? Number.NaN);
  return Number.isFinite(value) ? value : defaultValue;
}

export function getMap(variables: Variables, name: string): Variables {
  const value = variables[name];
  return isObject(value) ? value : {};
}

/** Returns the part of a list that the variables `offset` and `limit` select. */
export function getPage<T>(list: readonly T[], variables: Variables): readonly T[] {
  const offset = getNumber(variables, 'offset');
  return list.slice(offset, offset + getNumber(variables, 'limit', 10));
}
