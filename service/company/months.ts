import type { Company } from './company';

/** The first days of the last months, the current one included. */
export const monthStarts = ({ founded }: Company, count: number): Date[] =>
  Array.from(
    { length: count },
    (_, back) => new Date(founded.getFullYear(), founded.getMonth() - back, 1),
  );
