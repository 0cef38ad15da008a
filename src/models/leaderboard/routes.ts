import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';
import type { FilterMap } from './operations';

export const leaderboardRoutes = {
  leaderboardPage: {},
  leaderboardHelpPage: {},
  /** Answers with the new filter; an empty one shows everybody. */
  leaderboardFilterPage: { filterMap: requiredRecord<FilterMap>(), ...closesWith<FilterMap>() },
};
