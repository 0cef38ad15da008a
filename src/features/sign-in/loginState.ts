/*
 * Defines the state of a sign-in page and the events that `LoginBloc` tells apart by their class.
 * The password is marked as secret both in the state and in its event, since either can end up in
 * a log as text.
 */
import { boolean, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * The button flags are stored, not derived, so a handler that changes a field must also emit the
 * flags that depend on it.
 */
export class LoginState extends record('LoginState', {
  email: string(),
  password: string().secret(),
  isLoginButtonEnabled: boolean(),
  /** Whether the account exists and has a password. */
  isEmailVerified: boolean(),
  isNextButtonEnabled: boolean(),
  onPageError: string(),
}) {}

export class LoginInitEvent extends record('LoginInitEvent', {}) {}

export class EmailTextFieldChanged extends record('EmailTextFieldChanged', { email: string() }) {}

export class PasswordTextFieldChanged extends record('PasswordTextFieldChanged', {
  password: string().secret(),
}) {}

export class LoginButtonPressed extends record('LoginButtonPressed', {}) {}

export class NextButtonPressed extends record('NextButtonPressed', {}) {}

export class LoginWithPasswordButtonPressed extends record('LoginWithPasswordButtonPressed', {}) {}

export class SignUpButtonPressed extends record('SignUpButtonPressed', {}) {}
