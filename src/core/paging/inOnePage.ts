import { ask, type Question } from '#/core/operations/ask';
import type { PageRequest } from '#/core/operations/operation';

/** Lets a list that the backend gives whole be drawn, searched and tried again as those by pages are. */
export const inOnePage =
  <I, R, T>(question: Question<I, R, readonly T[]>) =>
  async ({ input, offset }: PageRequest<I>): Promise<readonly T[]> =>
    offset === 0 ? ask(question, input) : [];
