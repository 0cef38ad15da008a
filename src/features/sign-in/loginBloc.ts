import { analyticsService } from '#/core/analytics/analyticsService';
import { refreshRemoteConfig } from '#/core/config/refreshRemoteConfig';
import { hasStoredConfig } from '#/core/config/storedConfig';
import { preferences } from '#/core/preferences/preferences';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { failureMessage, offerRetry } from '#/navigation/failureDisplay';
import {
  EmailTextFieldChanged,
  LoginButtonPressed,
  LoginInitEvent,
  LoginState,
  LoginWithPasswordButtonPressed,
  NextButtonPressed,
  PasswordTextFieldChanged,
  SignUpButtonPressed,
} from './loginState';
import { openWebsite } from './openWebsite';
import { validatePassword, validateUserIdentity } from './signIn';

/** Fixed in every language. */
const PASSWORD_NOT_ALLOWED = 'Login with password is not allowed for this user';
const PASSWORD_ACCOUNT_TYPE = '0';

/** Behind the welcome page and the password form; each has one of its own. */
export class LoginBloc extends BaseFeatureBloc<
  LoginState,
  | LoginInitEvent
  | EmailTextFieldChanged
  | PasswordTextFieldChanged
  | NextButtonPressed
  | LoginWithPasswordButtonPressed
  | LoginButtonPressed
  | SignUpButtonPressed
> {
  /** `openMainPage` shows the main page after the sign-in. */
  constructor(private readonly openMainPage: () => Promise<void>) {
    super(new LoginState());
    this.on(LoginInitEvent, () => {
      if (preferences().get('isLoggedIn')) appNavigator().replaceAll([AppRouteInfo.main()]);
    });
    this.on(EmailTextFieldChanged, ({ email }) =>
      this.emit({
        email,
        isNextButtonEnabled: email.trim() !== '',
        isEmailVerified: false,
        isLoginButtonEnabled: false,
        onPageError: '',
      }),
    );
    this.on(PasswordTextFieldChanged, ({ password }) =>
      this.emit({
        password,
        isLoginButtonEnabled: this.state.email !== '' && password !== '',
        onPageError: '',
      }),
    );
    this.on(NextButtonPressed, () => this.#tell(() => this.#checkIdentity()));
    this.on(LoginWithPasswordButtonPressed, () => this.#tell(() => this.#checkPassword()));
    this.on(LoginButtonPressed, () => this.#tell(() => this.#openSignIn()));
    this.on(SignUpButtonPressed, () => this.#tell(() => this.#openSignUp()));
  }

  async #checkIdentity(): Promise<void> {
    const { email, password } = this.state;
    const { success, loginType, errorCode } = await validateUserIdentity(email.trim());
    // The field has another address by now.
    if (email !== this.state.email) return;
    // For an unknown address the backend sends its own message.
    const problem = success === 1 ? '' : errorCode;
    if (problem || success !== 1 || loginType !== PASSWORD_ACCOUNT_TYPE) {
      return this.emit({ onPageError: problem || PASSWORD_NOT_ALLOWED });
    }
    this.emit({ isEmailVerified: true, isLoginButtonEnabled: password !== '', onPageError: '' });
  }

  async #checkPassword(): Promise<void> {
    const { success, errorCode } = await validatePassword(this.state.password);
    if (success !== 1) {
      return this.emit({ onPageError: errorCode || text('something_went_wrong') });
    }
    // The new session is the default backend's. An earlier sign-in by link may have named another one.
    await preferences().remove('baseURL');
    await preferences().set('isLoggedIn', true);
    await this.openMainPage();
  }

  /** On the page that the operators have named, or else with the app's own form. */
  async #openSignIn(): Promise<void> {
    // The last attempt got as far as the session.
    if (preferences().get('isLoggedIn')) return this.openMainPage();
    void analyticsService().reset();
    void analyticsService().logEvent('LoginButtonClicked');
    if (!preferences().get('loginEndpoint')) {
      this.logInfo('LoginEndPoint Empty: Fetching Remote Config');
    }
    const address = await this.#addressOf('loginEndpoint', new LoginButtonPressed());
    this.logInfo(`LoginEndPoint: ${address}`);
    if (address === '') void appNavigator().push(AppRouteInfo.loginWithPassword());
    else if (address) await openWebsite(address);
  }

  async #openSignUp(): Promise<void> {
    void analyticsService().logEvent('SignUpButtonClicked');
    const address = await this.#addressOf('signUpEndpoint', new SignUpButtonPressed());
    this.logInfo(`SignUpEndPoint: ${address}`);
    if (address) await openWebsite(address);
  }

  /**
   * The page that the operators have set, empty where they want none. Until the app could ask them once, it
   * is unknown: then the user is told so and can press the button again.
   */
  async #addressOf(
    page: 'loginEndpoint' | 'signUpEndpoint',
    button: LoginButtonPressed | SignUpButtonPressed,
  ): Promise<string | undefined> {
    const address = preferences().get(page) || (await refreshRemoteConfig())[page];
    if (address || hasStoredConfig(preferences())) return address;
    void offerRetry(text('no_internet_message'), () => this.add(button));
    return undefined;
  }

  /** Runs a step of the sign-in. Before the sign-in these pages show their failures themselves. */
  #tell(step: () => Promise<void>): Promise<void> {
    return this.runGuarded(step, {
      reportError: false,
      onStart: () => this.emit({ onPageError: '' }),
      onError: (failure) => this.emit({ onPageError: failureMessage(failure) }),
    });
  }
}
