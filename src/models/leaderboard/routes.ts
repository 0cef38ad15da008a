import { answers } from '#/models/answers';
import { given } from '#/models/given';
import type { FilterMap } from './operations';

export const leaderboardRoutes = {
  leaderboardPage: {},
  leaderboardHelpPage: {},
  /** Answers with the new filter; an empty one shows everybody. */
  leaderboardFilterPage: { filterMap: given<FilterMap>(), ...answers<FilterMap>() },
};
