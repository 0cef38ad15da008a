import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { LoginPage } from '#/features/sign-in/LoginPage';
import { LoginWithPasswordPage } from '#/features/sign-in/LoginWithPasswordPage';
import { appBloc } from './appBloc';
import { chooseLanguage } from './language/chooseLanguage';
import { openMainPageAfterSignIn } from './session/openMainPage';

const openMainPage = () => openMainPageAfterSignIn(appBloc());

export function Login() {
  const { languageCode, isLoading, onPageError } = useBloc(appBloc(), (state) => state);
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
