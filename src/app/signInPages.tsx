import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { LoginPage } from '#/features/sign-in/LoginPage';
import { LoginWithPasswordPage } from '#/features/sign-in/LoginWithPasswordPage';
import { text } from '#/messages/text';
import { appBloc } from './appBloc';
import { ForceLogoutButtonPressed } from './appState';
import { chooseLanguage } from './language/chooseLanguage';
import { openMainPageAfterSignIn } from './session/openMainPage';

/** The pages before the sign-in, joined with what the app knows. */

const openMainPage = () => openMainPageAfterSignIn(appBloc());

/** Soft is a sign-out by the backend: it has ended the session, and the rest follows here. */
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
  // The main page comes while the user types.
  useEffect(() => void import('./mainPages'), []);
  return <LoginWithPasswordPage enter={openMainPage} />;
}
