/*
 * Renders one form for both steps of the password sign-in, with `isEmailVerified` from the bloc's
 * state choosing between them. At first only the email field shows, and submitting sends
 * `NextButtonPressed`. Once the address is verified, the password field appears and submitting
 * sends `LoginWithPasswordButtonPressed`. Editing the email makes the bloc withdraw the
 * verification, which takes the form back to its first step.
 */
import { type SubmitEvent, useEffect, useRef } from 'react';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { AppLogo } from '#/views/art/AppLogo';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './LoginWithPasswordPage.module.css';
import { LoginBloc } from './loginBloc';
import {
  EmailTextFieldChanged,
  LoginInitEvent,
  LoginWithPasswordButtonPressed,
  NextButtonPressed,
  PasswordTextFieldChanged,
} from './loginState';

/** Signs in with a password. The email address is checked first. */
export function LoginWithPasswordPage({ enter }: { readonly enter: () => Promise<void> }) {
  const bloc = useOwnedBloc(() => new LoginBloc(enter));
  const state = useBloc(bloc, (current) => current);
  const { isEmailVerified } = state;
  const form = useRef<HTMLFormElement>(null);
  // If the user is already signed in, `LoginBloc` answers this event by replacing the pages with
  // the main one.
  useEffect(() => void bloc.add(new LoginInitEvent()), [bloc]);
  // Runs after the first render and after each change of step, when the fields of that step are
  // already in the form. The email field is focused first, and the password field as soon as it
  // appears.
  useEffect(() => {
    const fieldSelector = isEmailVerified ? '[type=password]' : 'input';
    form.current?.querySelector<HTMLElement>(fieldSelector)?.focus();
  }, [isEmailVerified]);

  const [submitStep, isSubmitting] = useAsyncAction(() =>
    bloc.add(isEmailVerified ? new LoginWithPasswordButtonPressed() : new NextButtonPressed()),
  );
  const submit = (event: SubmitEvent) => {
    // Without this, the browser would submit the form itself and reload the page, and the bloc's
    // state would be lost.
    event.preventDefault();
    void submitStep();
  };

  return (
    <AppScaffold title="">
      <form ref={form} className={styles.form} onSubmit={submit}>
        <h1>
          <AppLogo />
        </h1>
        <LabeledTextField
          label={text('email')}
          hint={text('email')}
          keyboard="email"
          autoComplete="username"
          value={state.email}
          errorText={isEmailVerified ? undefined : state.onPageError}
          onChange={(email) => bloc.add(new EmailTextFieldChanged({ email }))}
        />
        {isEmailVerified && (
          <LabeledTextField
            label={text('password')}
            hint={text('password')}
            isPassword
            autoComplete="current-password"
            value={state.password}
            errorText={state.onPageError}
            onChange={(password) => bloc.add(new PasswordTextFieldChanged({ password }))}
          />
        )}
        <LoadingButton
          isLoading={isSubmitting}
          type="submit"
          expand="block"
          disabled={!(isEmailVerified ? state.isLoginButtonEnabled : state.isNextButtonEnabled)}
        >
          {text(isEmailVerified ? 'login' : 'next')}
        </LoadingButton>
      </form>
    </AppScaffold>
  );
}
