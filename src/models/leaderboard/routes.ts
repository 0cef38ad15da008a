import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';
import type { FilterMap } from './operations';

export const leaderboardRoutes = {
  leaderboardPage: {},
  leaderboardHelpPage: {},
  /** Closes with the new filter. An empty one shows all people. */
  leaderboardFilterPage: { filterMap: requiredRecord<FilterMap>(), ...closesWith<FilterMap>() },
};
