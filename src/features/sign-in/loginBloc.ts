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

/** This message isn't translated. */
const PASSWORD_NOT_ALLOWED = 'Login with password is not allowed for this user';
const PASSWORD_ACCOUNT_TYPE = '0';

/** The state of a sign-in page. The welcome page and the password form each have their own. */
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
    this.on(NextButtonPressed, () => this.#runStep(() => this.#checkIdentity()));
    this.on(LoginWithPasswordButtonPressed, () => this.#runStep(() => this.#checkPassword()));
    this.on(LoginButtonPressed, () => this.#runStep(() => this.#openSignIn()));
    this.on(SignUpButtonPressed, () => this.#runStep(() => this.#openSignUp()));
  }

  async #checkIdentity(): Promise<void> {
    const { email, password } = this.state;
    const { success, loginType, errorCode } = await validateUserIdentity(email.trim());
    // The user has changed the email address since the request.
    if (email !== this.state.email) return;
    // The backend sends a message if the email address is unknown.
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
    // The new session belongs to the default backend, but an earlier sign-in link may have stored
    // another one.
    await preferences().remove('baseURL');
    await preferences().set('isLoggedIn', true);
    await this.openMainPage();
  }

  /**
   * Opens the sign-in page from the remote configuration, or the app's own form if there is none.
   */
  async #openSignIn(): Promise<void> {
    // The last attempt has signed the user in, but couldn't open the main page.
    if (preferences().get('isLoggedIn')) return this.openMainPage();
    void analyticsService().reset();
    void analyticsService().logEvent('LoginButtonClicked');
    if (!preferences().get('loginEndpoint')) {
      this.logInfo('LoginEndPoint Empty: Fetching Remote Config');
    }
    const url = await this.#loadUrl('loginEndpoint', new LoginButtonPressed());
    this.logInfo(`LoginEndPoint: ${url}`);
    if (url === '') void appNavigator().push(AppRouteInfo.loginWithPassword());
    else if (url) await openWebsite(url);
  }

  async #openSignUp(): Promise<void> {
    void analyticsService().logEvent('SignUpButtonClicked');
    const url = await this.#loadUrl('signUpEndpoint', new SignUpButtonPressed());
    this.logInfo(`SignUpEndPoint: ${url}`);
    if (url) await openWebsite(url);
  }

  /**
   * Returns a URL from the remote configuration, which may be empty. If that was never loaded,
   * offers a retry and returns `undefined`.
   */
  async #loadUrl(
    page: 'loginEndpoint' | 'signUpEndpoint',
    button: LoginButtonPressed | SignUpButtonPressed,
  ): Promise<string | undefined> {
    const url = preferences().get(page) || (await refreshRemoteConfig())[page];
    if (url || hasStoredConfig(preferences())) return url;
    void offerRetry(text('no_internet_message'), () => this.add(button));
    return undefined;
  }

  /** Runs a step of the sign-in, and shows its errors on the page. */
  #runStep(step: () => Promise<void>): Promise<void> {
    return this.runGuarded(step, {
      reportError: false,
      onStart: () => this.emit({ onPageError: '' }),
      onError: (failure) => this.emit({ onPageError: failureMessage(failure) }),
    });
  }
}
