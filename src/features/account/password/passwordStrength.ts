import type { MessageKey } from '#/messages/messageTable';

/** The least score of each level, the strongest first. Below the last one there is none. */
const strengthLevels: readonly (readonly [score: number, level: number, label: MessageKey])[] = [
  [90, 5, 'very_strong'],
  [80, 4, 'strong'],
  [60, 3, 'average'],
  [50, 2, 'weak'],
  [1, 1, 'very_weak'],
];

interface PasswordStrength {
  /** From 0 to 5. */
  readonly level: number;
  readonly label?: MessageKey;
}

export function getPasswordStrength(password: string): PasswordStrength {
  const score = passwordStrengthScore(password);
  const [, level = 0, label] = strengthLevels.find(([least]) => score >= least) ?? [];
  return { level, label };
}

const strengthPatterns = [/^.{8,}$/s, /[A-Z]/, /[a-z]/, /^[A-Za-z0-9]+$/, /[@!%*#?&]/];

/** A character counts less each time it comes again; variety and length count on top. */
export function passwordStrengthScore(password: string): number {
  if (password === '') return 0;
  const seen = new Map<string, number>();
  let total = 0;
  for (const character of password) {
    const times = (seen.get(character) ?? 0) + 1;
    seen.set(character, times);
    total += 5 / times;
  }
  total += (strengthPatterns.filter((merit) => merit.test(password)).length - 1) * 10;
  return Math.sign(total) * Math.round(Math.abs(total));
}
