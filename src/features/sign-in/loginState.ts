import { text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class LoginState extends record('LoginState', {
  email: text(),
  password: text().secret(),
  isLoginButtonEnabled: truth(),
  /** The service knows the user and wants a password. */
  isEmailVerified: truth(),
  isNextButtonEnabled: truth(),
  onPageError: text(),
}) {}

/** A sign-in page has opened. */
export class LoginInitEvent extends record('LoginInitEvent', {}) {}

export class EmailTextFieldChanged extends record('EmailTextFieldChanged', { email: text() }) {}

export class PasswordTextFieldChanged extends record('PasswordTextFieldChanged', {
  password: text().secret(),
}) {}

export class LoginButtonPressed extends record('LoginButtonPressed', {}) {}

export class NextButtonPressed extends record('NextButtonPressed', {}) {}

export class LoginWithPasswordButtonPressed extends record('LoginWithPasswordButtonPressed', {}) {}

export class SignUpButtonPressed extends record('SignUpButtonPressed', {}) {}
