import type { Operation } from './operation';
import { runQuery } from './runQuery';

/** Prefetches a query that a page will send with this input. */
export function prefetch<I, R, T>(operation: Operation<I, R, T>, input: I): void {
  runQuery(operation, input, { isPrefetch: true }).catch(() => {});
}
