import { answersAhead } from './answersAhead';
import type { Operation } from './operation';
import { run } from './run';

/** Asks now what a page will ask in a moment, with the same input. */
export function askAhead<I, R, T>(operation: Operation<I, R, T>, input: I): void {
  const ask = run as (operation: Operation<I, R, T>, input: I) => Promise<T>;
  answersAhead().keep(operation, input, ask(operation, input));
}
