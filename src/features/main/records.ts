import { boolean, list, nested, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { MyTeamEntity, UserDetailsDataModel } from '#/models/people/records';

export class MainState extends record('MainState', {
  isSideNavigationLoading: boolean(),
  /** "Retry" if the side menu couldn't be loaded, otherwise empty. */
  onSideNavError: string(),
  getUserDetails: nested(UserDetailsDataModel),
  myTeam: list(MyTeamEntity),
  /** Whether the request for the team has completed. */
  isTeamKnown: boolean(),
}) {}

export class MainPageInitiated extends record('MainPageInitiated', {}) {}

export class SideMenuRedesignApiCall extends record('SideMenuRedesignApiCall', {}) {}

export class RefreshSideMenu extends record('RefreshSideMenu', {
  /** Whether to keep the old content visible while loading. */
  isQuiet: boolean(),
}) {}
