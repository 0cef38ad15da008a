import { AccountSettingPage } from '#/features/account/AccountSettingPage';
import { text } from '#/messages/text';
import { appBloc } from './appBloc';
import { ForceLogoutButtonPressed } from './appState';
import { chooseLanguage } from './language/chooseLanguage';

/** After a change of the password the user signs in again, with the new one. */
function requireNewSignIn(): void {
  const farewell = text('password_changed');
  void appBloc().add(new ForceLogoutButtonPressed({ mustLeave: true, farewell }));
}

/** The settings, joined with what the app does for its user. */
export const AccountSettings = () => (
  <AccountSettingPage
    onPasswordChanged={requireNewSignIn}
    changeLanguage={() => chooseLanguage(true)}
  />
);
