import { integer, string } from '#/core/records/fields';

export const awardRoutes = {
  /** `initialIndex` is 0 for the awards, and 1 for the core values. */
  appreciateScreen: { initialIndex: integer() },
  /** Lets the user search for a colleague and see the nominations by this person. */
  nominatorSearchScreen: {},
  awardDetails: { nominationId: string(), title: string() },
};
