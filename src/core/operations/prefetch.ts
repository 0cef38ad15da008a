import type { Operation } from './operation';
import { runQuery } from './runQuery';

/** Asks now what a page will ask in a moment, with the same input. */
export function prefetch<I, R, T>(operation: Operation<I, R, T>, input: I): void {
  runQuery(operation, input, { isPrefetch: true }).catch(() => {});
}
