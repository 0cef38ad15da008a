import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';
import type { FilterMap } from './operations';

export const leaderboardRoutes = {
  leaderboardPage: {},
  leaderboardHelpPage: {},
  /** The page closes with the new filter. An empty filter shows all people. */
  leaderboardFilterPage: { filterMap: requiredRecord<FilterMap>(), ...closesWith<FilterMap>() },
};
