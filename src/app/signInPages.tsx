import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { LoginPage } from '#/features/sign-in/LoginPage';
import { LoginWithPasswordPage } from '#/features/sign-in/LoginWithPasswordPage';
import { text } from '#/messages/text';
import { appBloc } from './appBloc';
import { ForceLogoutButtonPressed } from './appState';
import { chooseLanguage } from './language/chooseLanguage';
import { openMainPageAfterSignIn } from './session/openMainPage';

const openMainPage = () => openMainPageAfterSignIn(appBloc());

/**
 * `softLoggedOut` means that the backend has ended the session, so that only the local data has to be
 * deleted.
 */
export function Login({ softLoggedOut = false }: { readonly softLoggedOut?: boolean }) {
  const { languageCode, isLoading, onPageError } = useBloc(appBloc(), (state) => state);
  useEffect(() => {
    const farewell = text('session_ended');
    if (softLoggedOut)
      void appBloc().add(new ForceLogoutButtonPressed({ softLoggedOut, farewell }));
  }, [softLoggedOut]);
  return (
    <LoginPage
      enter={openMainPage}
      isEntering={isLoading}
      notice={onPageError}
      language={languageCode.displayName}
      onLanguagePressed={() => chooseLanguage(false)}
    />
  );
}

export function LoginWithPassword() {
  // Load the main page while the user types the password.
  useEffect(() => void import('./mainPages'), []);
  return <LoginWithPasswordPage enter={openMainPage} />;
}
