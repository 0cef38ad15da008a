import { integer, string } from '#/core/records/fields';

export const awardRoutes = {
  /** Opens on the awards, or with 1 on the core values. */
  appreciateScreen: { initialIndex: integer() },
  /** The nominations of one colleague, who is searched for there. */
  nominatorSearchScreen: {},
  awardDetails: { nominationId: string(), title: string() },
};
