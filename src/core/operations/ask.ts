import type { Operation } from './operation';
import { type Options, run } from './run';

/** What a page asks: an operation, or a function that puts the answer together from several. */
export type Question<I, R, T> = Operation<I, R, T> | ((input: I) => Promise<T>);

export function ask<I, R, T>(question: Question<I, R, T>, input: I, options?: Options): Promise<T> {
  if (typeof question === 'function') return question(input);
  const runWith = run as (operation: Operation<I, R, T>, input: I, options?: Options) => Promise<T>;
  return runWith(question, input, options);
}
