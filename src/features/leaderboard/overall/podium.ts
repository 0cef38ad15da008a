import type { OverAllUserModel } from '#/models/leaderboard/records';

type Ranking = readonly OverAllUserModel[];

const isRunnerUp = ({ rank }: OverAllUserModel) => rank === '2' || rank === '3';

/**
 * The people on the podium's line that begins with this entry. The first has a line alone, the next two
 * share one, so the second of them gets an empty line. Undefined for those who get a row, which may be a
 * third with a rank that others have too.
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
