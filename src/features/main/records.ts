import { heldList, list, nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import type { BottomTab } from '#/models/enumerations';
import { MyTeamEntity, UserDetailsDataModel } from '#/models/people/records';

/** A row of the side menu and the in-app path that it opens. */
export class SideMenuItem extends record('SideMenuItem', {
  title: text(),
  path: text(),
  icon: text(),
}) {}

export class MainState extends record('MainState', {
  isSideNavigationLoading: truth(),
  /** It is not known yet what the user's company has switched on. */
  aclLoading: truth(),
  bottomTabs: heldList<BottomTab>(),
  /** "Retry" after the side menu could not be built. */
  onSideNavError: text(),
  sideMenuRedesignDataList: list(SideMenuItem),
  accountItemSideMenuList: list(SideMenuItem),
  getUserDetails: nested(UserDetailsDataModel),
  myTeam: list(MyTeamEntity),
}) {}

export class MainPageInitiated extends record('MainPageInitiated', {}) {}

export class MainFCMInitiated extends record('MainFCMInitiated', { fcmToken: text().secret() }) {}

export class SideMenuRedesignApiCall extends record('SideMenuRedesignApiCall', {}) {}

export class RefreshSideMenu extends record('RefreshSideMenu', {}) {}
