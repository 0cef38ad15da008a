import { AccountSettingPage } from '#/features/account/AccountSettingPage';
import { text } from '#/messages/text';
import { appBloc } from './appBloc';
import { ForceLogoutButtonPressed } from './appState';
import { chooseLanguage } from './language/chooseLanguage';

/** After changing the password, the user has to sign in with the new one. */
function requireNewSignIn(): void {
  const farewell = text('password_changed');
  void appBloc().add(new ForceLogoutButtonPressed({ mustLeave: true, farewell }));
}

export const AccountSettings = () => (
  <AccountSettingPage
    onPasswordChanged={requireNewSignIn}
    changeLanguage={() => chooseLanguage(true)}
  />
);
