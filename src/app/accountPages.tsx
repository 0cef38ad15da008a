import { AccountSettingPage } from '#/features/account/AccountSettingPage';
import { appBloc } from './appBloc';
import { ForceLogoutButtonPressed } from './appState';
import { chooseLanguage } from './language/chooseLanguage';

/** The settings, joined with what the app does for its user. */
export const AccountSettings = () => (
  <AccountSettingPage
    signOut={() => void appBloc().add(new ForceLogoutButtonPressed())}
    changeLanguage={() => chooseLanguage(true)}
  />
);
