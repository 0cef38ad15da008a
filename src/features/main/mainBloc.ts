import { analyticsService } from '#/core/analytics/analyticsService';
import { singleton } from '#/core/locator/services';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { whenIdle } from '#/core/whenIdle';
import { accessRights } from '#/models/access/accessRights';
import { getUserDetailsCachedFirst, loadUserDetails } from '#/models/account/currentUser';
import { fetchOrgHierarchy } from '#/models/people/operations';
import { MainPageInitiated, MainState, RefreshSideMenu, SideMenuRedesignApiCall } from './records';
import { reportDashboardOpened } from './reportDashboardOpened';

export class MainBloc extends BaseFeatureBloc<
  MainState,
  MainPageInitiated | SideMenuRedesignApiCall | RefreshSideMenu
> {
  constructor() {
    super(new MainState());
    this.on(MainPageInitiated, () => this.#start());
    this.on(SideMenuRedesignApiCall, () => this.#buildSideMenu());
    this.on(RefreshSideMenu, ({ isQuiet }) =>
      this.load(fetchSideMenu, {
        loadingField: 'isSideNavigationLoading',
        reportError: false,
        isInBackground: isQuiet,
      }),
    );
  }

  /** Loads all parts independently, so that a failure doesn't affect the others. */
  async #start(): Promise<void> {
    await Promise.all([
      accessRights().refresh(),
      this.add(new SideMenuRedesignApiCall()),
      this.runGuarded(selectHomeGroup, { reportError: false }),
      this.#startRest(),
    ]);
  }

  /** Loads what the first screen doesn't need, once the browser is idle. Errors aren't shown. */
  async #startRest(): Promise<void> {
    await whenIdle();
    // A link to another tab has replaced this main page.
    if (mainBloc() !== this) return;
    await Promise.all([
      this.runGuarded(async () => this.emit({ myTeam: await fetchMyTeam() }), {
        reportError: 'never',
        onComplete: () => this.emit({ isTeamKnown: true }),
      }),
      this.runGuarded(reportDashboardOpened, { reportError: 'never' }),
      this.runGuarded(() => analyticsService().reload(), { reportError: 'never' }),
    ]);
  }

  #buildSideMenu(): Promise<void> {
    return this.runGuarded(
      async () => this.emit({ getUserDetails: await getUserDetailsCachedFirst() }),
      {
        reportError: false,
        onStart: () => this.emit({ isSideNavigationLoading: true, onSideNavError: '' }),
        onError: () => this.emit({ onSideNavError: 'Retry' }),
        onComplete: () => this.emit({ isSideNavigationLoading: false }),
      },
    );
  }
}

/**
 * The bloc of the latest main page. The side menu uses it as well, so it is never closed: another main page
 * can replace the one below an open menu.
 */
export const mainBloc = singleton(() => new MainBloc());

async function fetchSideMenu() {
  const [getUserDetails, myTeam] = await Promise.all([
    loadUserDetails(),
    fetchMyTeam(),
    accessRights().refresh(),
  ]);
  return { getUserDetails, myTeam, onSideNavError: '' };
}

async function fetchMyTeam() {
  return (await run(fetchOrgHierarchy, preferences().get('user_id'))).myTeam;
}

/** Selects the main group of the company, with which the app always starts. */
async function selectHomeGroup(): Promise<void> {
  const storedPreferences = preferences();
  await storedPreferences.setAll({
    is_home_tab_selected: true,
    selected_group_id: storedPreferences.get('groupID'),
    selected_group_name: storedPreferences.get('groupName'),
  });
}
