import type { PageRequest } from '#/core/operations/operation';
import { type QuerySource, runQuery } from '#/core/operations/runQuery';

/** Makes a list that the backend sends as a whole work like one that loads by pages. */
export const asSinglePage =
  <I, R, T>(source: QuerySource<I, R, readonly T[]>) =>
  async ({ input, offset }: PageRequest<I>): Promise<readonly T[]> =>
    offset === 0 ? runQuery(source, input) : [];
