import { list, nested, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import type { MessageKey } from '#/messages/messageTable';

/** The field names are those of the backend. */
export class PasswordChange extends record('PasswordChange', {
  old_pwd: string().secret(),
  new_pwd: string().secret(),
  confirmed_pwd: string().secret(),
}) {}

export type PasswordName = keyof typeof validationRules;

export class PasswordForm extends record('PasswordForm', {
  passwords: nested(PasswordChange),
  /** The names of the fields whose password is visible. */
  legible: list(string()),
}) {}

type Rule = readonly [isBroken: (passwords: PasswordChange) => boolean, message: MessageKey];

const isBlank = (typedText: string) => typedText.trim() === '';

const validationRules = {
  old_pwd: [[({ old_pwd }) => isBlank(old_pwd), 'error_enter_old_password']],
  new_pwd: [
    [({ new_pwd }) => isBlank(new_pwd), 'error_enter_new_password'],
    [({ new_pwd, old_pwd }) => new_pwd === old_pwd, 'error_old_new_not_same'],
  ],
  confirmed_pwd: [
    [({ confirmed_pwd }) => isBlank(confirmed_pwd), 'error_enter_confirm_password'],
    [({ confirmed_pwd, new_pwd }) => confirmed_pwd !== new_pwd, 'error_new_confirm_same_password'],
  ],
} satisfies Record<string, readonly Rule[]>;

export const passwordNames = Object.keys(validationRules) as readonly PasswordName[];

/** Returns the first error of a field. */
export function validatePassword(
  name: PasswordName,
  passwords: PasswordChange,
): MessageKey | undefined {
  const brokenRule = (validationRules[name] as readonly Rule[]).find(([isBroken]) =>
    isBroken(passwords),
  );
  return brokenRule?.[1];
}
