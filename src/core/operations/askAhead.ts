import { ask } from './ask';
import type { Operation } from './operation';

/** Asks now what a page will ask in a moment, with the same input. */
export function askAhead<I, R, T>(operation: Operation<I, R, T>, input: I): void {
  ask(operation, input, { isAhead: true }).catch(() => {});
}
