import { ask, type Question } from '#/core/operations/ask';
import type { PageRequest } from '#/core/operations/operation';

/** Makes a list that the backend sends as a whole work like one that loads by pages. */
export const inOnePage =
  <I, R, T>(question: Question<I, R, readonly T[]>) =>
  async ({ input, offset }: PageRequest<I>): Promise<readonly T[]> =>
    offset === 0 ? ask(question, input) : [];
