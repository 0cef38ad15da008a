import { map } from '#/core/records/fields';
import { answers } from '#/models/answers';

export const leaderboardRoutes = {
  leaderboardPage: {},
  leaderboardHelpPage: {},
  /** Answers with the new filter; an empty one shows everybody. */
  leaderboardFilterPage: {
    filterMap: map(),
    ...answers<Readonly<Record<string, unknown>>>(),
  },
};
