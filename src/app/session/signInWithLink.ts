import { browser } from '#/core/device';
import { preferences } from '#/core/preferences/preferences';
import { appNavigator } from '#/navigation/appNavigator';
import { failureMessage } from '#/navigation/failureDisplay';
import type { AppDeeplinkReceived, AppStateBloc } from '../appState';
import { openMainPageAfterSignIn } from './openMainPage';
import { signInWithToken } from './singleSignOn';

const SIGN_IN_FAILED = 'App Login Failed!!';

/** Signs in with the link that completes a single sign-on. Does nothing if the user is already signed in. */
export async function signInWithLink(bloc: AppStateBloc, link: AppDeeplinkReceived): Promise<void> {
  const navigator = appNavigator();
  const isSignedOut = navigator.popUntil('login');
  if (!isSignedOut || bloc.state.isLoading) return;
  void browser().close();

  await bloc.runGuarded(
    async () => {
      const { baseUrl: baseURL, ssoToken, ssoURL } = link;
      const isSignedIn =
        preferences().get('isLoggedIn') || (await signInWithToken({ baseURL, ssoToken, ssoURL }));
      if (isSignedIn) await openMainPageAfterSignIn(bloc);
      else navigator.showErrorSnackBar(SIGN_IN_FAILED);
    },
    {
      reportError: false,
      onStart: () => bloc.emit({ isLoading: true, onPageError: '' }),
      onError: (failure) => bloc.emit({ onPageError: failureMessage(failure) }),
      onComplete: () => bloc.emit({ isLoading: false }),
    },
  );
}
