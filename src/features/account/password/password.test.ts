import { expect, test } from 'vitest';
import { PasswordChange, type PasswordName, validatePassword } from './passwordForm';
import { getPasswordStrength, passwordStrengthScore } from './passwordStrength';

test.each([
  ['', 0, 0],
  ['a', 15, 1],
  ['aaaa', 20, 1],
  ['##', 8, 1],
  ['é', -5, 0],
  ['abcdefgh', 60, 3],
  ['Abcdefgh1', 75, 3],
  // The score is 77.5, which is rounded up.
  ['Abcdefgg1#', 78, 3],
  ['Abcdefgh1#', 80, 4],
  ['Abcdefgh12#!', 90, 5],
])('%j scores %i, which is level %i', (password, score, level) => {
  expect(passwordStrengthScore(password)).toBe(score);
  expect(getPasswordStrength(password).level).toBe(level);
});

test.each<[PasswordName, readonly [string, string, string], string | undefined]>([
  ['old_pwd', ['  ', 'new', 'new'], 'error_enter_old_password'],
  ['new_pwd', ['old', ' ', ' '], 'error_enter_new_password'],
  ['new_pwd', ['Abcdefgh12#!', 'Abcdefgh12#!', ''], 'error_old_new_not_same'],
  ['new_pwd', ['old', 'Old', ''], undefined],
  ['confirmed_pwd', ['', '', ''], 'error_enter_confirm_password'],
  ['confirmed_pwd', ['old', 'new', 'new '], 'error_new_confirm_same_password'],
  ['confirmed_pwd', ['old', ' new', ' new'], undefined],
])('%s in %j has the error %s', (name, [old_pwd, new_pwd, confirmed_pwd], problem) => {
  expect(validatePassword(name, new PasswordChange({ old_pwd, new_pwd, confirmed_pwd }))).toBe(
    problem,
  );
});
