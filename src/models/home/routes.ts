import { boolean, enumMember } from '#/core/records/fields';
import { BottomTab } from '#/models/enumerations';

export const homeRoutes = {
  main: { initialBottomTab: enumMember(BottomTab) },
  /** The first pages of the two tabs, and the menu that opens above them. */
  feedMainPage: {},
  morePage: {},
  sideMenuPage: {},
  /** The store opens on its first page, or with all its deals. */
  benefitsPage: { isCouponsAndDeals: boolean() },
  seeAllQuickLinksPage: {},
  helpCenter: {},
};
