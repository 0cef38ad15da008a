/*
 * Offers the two ways on from the welcome page, signing in and creating a company, and turns each
 * press into an event for the bloc. The results come back only as the bloc's error text, because
 * the bloc itself opens the next page. It clears that error whenever a step starts, so an older
 * notice shows again while the new attempt runs.
 */
import type { ReactNode } from 'react';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { LoadingButton } from '#/views/input/LoadingButton';
import type { LoginBloc } from './loginBloc';
import { LoginButtonPressed, SignUpButtonPressed } from './loginState';
import styles from './SignInPanel.module.css';
import { TermsText } from './TermsText';

interface SignInPanelProps {
  /**
   * Created by the page around this panel, which also sends it the `LoginInitEvent`.
   */
  readonly bloc: LoginBloc;
  /**
   * Shown only while the bloc has no error. If both are empty, the whole paragraph is left out.
   */
  readonly notice: string;
  readonly children: ReactNode;
}

export function SignInPanel({ bloc, notice, children }: SignInPanelProps) {
  const [signIn, isSigningIn] = useAsyncAction(() => bloc.add(new LoginButtonPressed()));
  const error = useBloc(bloc, (state) => state.onPageError);

  return (
    <section className={styles.panel}>
      <div className={styles.content}>
        {(error || notice) && (
          <p className={error ? styles.error : styles.notice} dir="auto" role="alert">
            {error || notice}
          </p>
        )}
        <LoadingButton
          isLoading={isSigningIn}
          expand="block"
          size="large"
          className={styles.signIn}
          onClick={() => signIn()}
        >
          {text('sign_in')}
        </LoadingButton>
        <p className={styles.signUp} dir="auto">
          {text('dont_have_an_account')}{' '}
          <button
            type="button"
            className={styles.link}
            onClick={() => bloc.add(new SignUpButtonPressed())}
          >
            {text('create_company')}
          </button>
        </p>
        <TermsText />
        {children}
      </div>
    </section>
  );
}
