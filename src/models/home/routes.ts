import { choice, truth } from '#/core/records/fields';
import { BottomTab } from '#/models/enumerations';

export const homeRoutes = {
  main: { initialBottomTab: choice(BottomTab) },
  /** The first pages of the two tabs, and the menu that opens above them. */
  feedMainPage: {},
  morePage: {},
  sideMenuPage: {},
  /** The store opens on its first page, or with all its deals. */
  benefitsPage: { isCouponsAndDeals: truth() },
  seeAllQuickLinksPage: {},
  helpCenter: {},
};
