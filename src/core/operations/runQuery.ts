import type { Operation } from './operation';
import { type RunOptions, run } from './run';

/** An operation, or a function that combines the results of several. */
export type QuerySource<I, R, T> = Operation<I, R, T> | ((input: I) => Promise<T>);

export function runQuery<I, R, T>(
  source: QuerySource<I, R, T>,
  input: I,
  options?: RunOptions,
): Promise<T> {
  if (typeof source === 'function') return source(input);
  const runWith = run as (
    operation: Operation<I, R, T>,
    input: I,
    options?: RunOptions,
  ) => Promise<T>;
  return runWith(source, input, options);
}
