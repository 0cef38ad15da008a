import { boolean, enumMember } from '#/core/records/fields';
import { BottomTab } from '#/models/enumerations';

export const homeRoutes = {
  main: { initialBottomTab: enumMember(BottomTab) },
  /** The first pages of the "Home" and "More" tabs, and the menu that covers them. */
  feedMainPage: {},
  morePage: {},
  sideMenuPage: {},
  /** `isCouponsAndDeals` opens the list of all deals instead of the first page. */
  benefitsPage: { isCouponsAndDeals: boolean() },
  seeAllQuickLinksPage: {},
  helpCenter: {},
};
