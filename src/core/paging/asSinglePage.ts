import type { PageRequest } from '#/core/operations/operation';
import { type QuerySource, runQuery } from '#/core/operations/runQuery';

/** Converts a query that returns a whole list to one for `usePagedQuery`. */
export const asSinglePage =
  <I, R, T>(source: QuerySource<I, R, readonly T[]>) =>
  async ({ input, offset }: PageRequest<I>): Promise<readonly T[]> =>
    offset === 0 ? runQuery(source, input) : [];
