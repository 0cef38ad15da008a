import { heldList, integer, text, truth } from '#/core/records/fields';
import type { AwardFilterItem } from './records';

export const awardRoutes = {
  appreciateScreen: {
    initialIndex: integer(),
    awardFilterList: heldList<AwardFilterItem>(),
    isComingFromSidebar: truth(),
  },
  /** The nominations of one colleague, who is searched for there. */
  nominatorSearchScreen: {},
  awardDetails: { nominationId: text(), title: text() },
};
