import { refreshRemoteConfig } from '#/core/config/refreshRemoteConfig';
import { preferences } from '#/core/preferences/preferences';
import { text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { messageOf } from '#/navigation/failureDisplay';
import { offerUpdate } from './versionCheck';
import { waitForConnection } from './waitForConnection';

export class FetchRemoteConfig extends record('FetchRemoteConfig', {}) {}

class StartupInitial extends record('StartupInitial', {}) {}
class FetchRemoteConfigLoading extends record('FetchRemoteConfigLoading', {}) {}
class OnRemoteConfigCompleted extends record('OnRemoteConfigCompleted', {}) {}
export class StartupFailed extends record('StartupFailed', { message: text() }) {}

type StartupState =
  StartupInitial | FetchRemoteConfigLoading | OnRemoteConfigCompleted | StartupFailed;

/**
 * Leads from the branding page into the app: learns what the operators have set, whether this version
 * is still served, and who is signed in.
 */
export class StartupBloc extends BaseFeatureBloc<StartupState, FetchRemoteConfig> {
  #isUnderWay = false;

  /** `enter` shows the main page when the user is signed in. */
  constructor(private readonly enter: () => Promise<void>) {
    super(new StartupInitial());
    this.on(FetchRemoteConfig, async () => {
      if (this.#isUnderWay) return;
      this.#isUnderWay = true;
      await this.runGuarded(() => this.#start(), {
        reportError: false,
        onError: (failure) => this.emit(new StartupFailed({ message: messageOf(failure) })),
      });
      this.#isUnderWay = false;
    });
  }

  async #start(): Promise<void> {
    this.logInfo('Fetching Remote Config');
    this.emit(new FetchRemoteConfigLoading());
    await waitForConnection();
    await offerUpdate(await refreshRemoteConfig());
    this.emit(new OnRemoteConfigCompleted());
    if (preferences().get('isLoggedIn')) await this.enter();
    else appNavigator().replace(AppRouteInfo.login());
  }
}
