import type { OverAllUserModel } from '#/models/leaderboard/records';

type Ranking = readonly OverAllUserModel[];

const isRunnerUp = ({ rank }: OverAllUserModel) => rank === '2' || rank === '3';

/**
 * Returns the people in the podium row that starts with this entry. The winner has their own row,
 * and the next two share one: the first of them returns both, and the second an empty list. Returns
 * `undefined` for entries outside the podium, such as a further person who shares rank 3.
 */
export function podiumRowStartingWith(
  entry: OverAllUserModel,
  ranking: Ranking,
): Ranking | undefined {
  if (entry.rank === '1') return [entry];
  const pair = isRunnerUp(entry) ? ranking.filter(isRunnerUp).slice(0, 2) : [];
  if (!pair.includes(entry)) return undefined;
  return entry === pair[0] ? pair : [];
}
