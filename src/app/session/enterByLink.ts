import { browser } from '#/core/device';
import { preferences } from '#/core/preferences/preferences';
import { appNavigator } from '#/navigation/appNavigator';
import { messageOf } from '#/navigation/failureDisplay';
import type { AppDeeplinkReceived, AppHolder } from '../appState';
import { enterAfterSignIn } from './enterApp';
import { signInByLink } from './singleSignOn';

const refusal = 'App Login Failed!!';

/** Signs in with the link that ends a single sign-on. Does nothing when the user is in the app already. */
export async function enterByLink(bloc: AppHolder, link: AppDeeplinkReceived): Promise<void> {
  const navigator = appNavigator();
  const isOutside = navigator.popUntil('login');
  if (!isOutside || bloc.state.isLoading) return;
  void browser().close();

  await bloc.runGuarded(
    async () => {
      const { baseUrl: baseURL, ssoToken, ssoURL } = link;
      const isSignedIn =
        preferences().get('isLoggedIn') || (await signInByLink({ baseURL, ssoToken, ssoURL }));
      if (isSignedIn) await enterAfterSignIn(bloc);
      else navigator.showErrorSnackBar(refusal);
    },
    {
      reportError: false,
      onStart: () => bloc.emit({ isLoading: true, onPageError: '' }),
      onError: (failure) => bloc.emit({ onPageError: messageOf(failure) }),
      onComplete: () => bloc.emit({ isLoading: false }),
    },
  );
}
