import type { Field } from '#/core/records/fields';

declare const answer: unique symbol;

/** Only for the type checker: what a route's page answers. */
type Answering<T> = { readonly [answer]: Field<T> };

/**
 * Declares what a page answers when it closes. It stands beside the values that the page shows:
 *
 *     seeAllGroup: { isMyGroup: truth(), ...answers<string>() },
 */
export const answers = <T>() => ({}) as Answering<T>;

/** What the opener of a page gets: nothing too when the user has just gone back. */
export type AnswerTo<Route> = Route extends { readonly [answer]: infer T }
  ? T | undefined
  : undefined;
