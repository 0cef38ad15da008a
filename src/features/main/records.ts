import { boolean, list, nested, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { MyTeamEntity, UserDetailsDataModel } from '#/models/people/records';

export class MainState extends record('MainState', {
  isSideNavigationLoading: boolean(),
  /** "Retry" after the side menu could not be built. */
  onSideNavError: string(),
  getUserDetails: nested(UserDetailsDataModel),
  myTeam: list(MyTeamEntity),
  /** Until then nobody knows whether there is a team. */
  isTeamKnown: boolean(),
}) {}

export class MainPageInitiated extends record('MainPageInitiated', {}) {}

export class SideMenuRedesignApiCall extends record('SideMenuRedesignApiCall', {}) {}

export class RefreshSideMenu extends record('RefreshSideMenu', {
  /** What shows stays meanwhile. */
  isQuiet: boolean(),
}) {}
