import type { Field } from '#/core/records/fields';

declare const result: unique symbol;

/** Exists only for the type checker, as the result of a page. */
type WithResult<T> = { readonly [result]: Field<T> };

/**
 * Declares the result with which a page closes, next to the values that it shows:
 *
 *     seeAllGroup: { isMyGroup: boolean(), ...closesWith<string>() },
 */
export const closesWith = <T>() => ({}) as WithResult<T>;

/** The result for the code that has opened a page. `undefined` if the user has gone back. */
export type RouteResult<Route> = Route extends { readonly [result]: infer T }
  ? T | undefined
  : undefined;
