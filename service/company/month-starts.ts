import type { Company } from './company';

/** Returns the first day of each of the last months, starting with the current month. */
export const monthStarts = ({ founded }: Company, count: number): Date[] =>
  Array.from(
    { length: count },
    (_, monthsAgo) => new Date(founded.getFullYear(), founded.getMonth() - monthsAgo, 1),
  );
