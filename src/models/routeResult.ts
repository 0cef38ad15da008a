import type { Field } from '#/core/records/fields';

declare const result: unique symbol;

/** Only for the type checker: what a route's page answers. */
type WithResult<T> = { readonly [result]: Field<T> };

/**
 * Declares what a page answers when it closes. It stands beside the values that the page shows:
 *
 *     seeAllGroup: { isMyGroup: truth(), ...answers<string>() },
 */
export const closesWith = <T>() => ({}) as WithResult<T>;

/** What the opener of a page gets: nothing too when the user has just gone back. */
export type RouteResult<Route> = Route extends { readonly [result]: infer T }
  ? T | undefined
  : undefined;
