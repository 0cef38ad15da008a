/*
 * Runs the start as one sequence: wait for a connection, refresh the configuration, check the
 * version, then open the main page or the login page. A `FetchRemoteConfig` event sets it off, and
 * another one can repeat it after a failure. Every step awaits the one before, so an open sheet or
 * dialog holds up all later ones.
 */
import { refreshRemoteConfig } from '#/core/config/refreshRemoteConfig';
import { preferences } from '#/core/preferences/preferences';
import { string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { failureMessage } from '#/navigation/failureDisplay';
import { checkAppVersion } from './versionCheck';
import { waitForConnection } from './waitForConnection';

export class FetchRemoteConfig extends record('FetchRemoteConfig', {}) {}

class StartupInitial extends record('StartupInitial', {}) {}
class FetchRemoteConfigLoading extends record('FetchRemoteConfigLoading', {}) {}
class OnRemoteConfigCompleted extends record('OnRemoteConfigCompleted', {}) {}
export class StartupFailed extends record('StartupFailed', { message: string() }) {}

type StartupState =
  StartupInitial | FetchRemoteConfigLoading | OnRemoteConfigCompleted | StartupFailed;

/**
 * Starts the app: loads the remote configuration, checks the app version, and opens the first page.
 */
export class StartupBloc extends BaseFeatureBloc<StartupState, FetchRemoteConfig> {
  /**
   * True while a start is under way. Events that come in meanwhile are dropped, not queued.
   */
  #isRunning = false;

  constructor(private readonly openMainPage: () => Promise<void>) {
    super(new StartupInitial());
    this.on(FetchRemoteConfig, async () => {
      if (this.#isRunning) return;
      this.#isRunning = true;
      await this.runGuarded(() => this.#start(), {
        reportError: false,
        // A failure in any step of the start ends here, so the steps themselves don't need to
        // catch anything for the user's sake.
        onError: (failure) => this.emit(new StartupFailed({ message: failureMessage(failure) })),
      });
      // If this stayed true after a failure, the event for a retry would be ignored.
      this.#isRunning = false;
    });
  }

  async #start(): Promise<void> {
    this.logInfo('Fetching Remote Config');
    this.emit(new FetchRemoteConfigLoading());
    await waitForConnection();
    await checkAppVersion(await refreshRemoteConfig());
    this.emit(new OnRemoteConfigCompleted());
    // The promise is awaited as part of the start, so if the main page can't be opened,
    // `StartupFailed` follows the completed state.
    if (preferences().get('isLoggedIn')) return await this.openMainPage();
    const navigator = appNavigator();
    // If the session has just ended, the welcome page is already open.
    if (navigator.root.pages.value.at(-1)?.route.variant !== 'login')
      navigator.replace(AppRouteInfo.login());
  }
}
