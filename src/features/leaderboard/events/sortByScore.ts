import type { LeaderboardEventModel } from '#/models/leaderboard/records';

/** What earns most stands first; what has no score at all, last. */
export const sortByScore = (events: readonly LeaderboardEventModel[]) =>
  events.toSorted((a, b) => getScore(b) - getScore(a));

const getScore = ({ karma }: LeaderboardEventModel) =>
  karma.trim() && Number.isFinite(Number(karma)) ? Number(karma) : Number.MIN_SAFE_INTEGER;
