import type { LeaderboardEventModel } from '#/models/leaderboard/records';

/** Sorts by score, highest first. Events without a score are last. */
export const sortByScore = (events: readonly LeaderboardEventModel[]) =>
  events.toSorted((a, b) => getScore(b) - getScore(a));

const getScore = ({ karma }: LeaderboardEventModel) =>
  karma.trim() && Number.isFinite(Number(karma)) ? Number(karma) : Number.MIN_SAFE_INTEGER;
