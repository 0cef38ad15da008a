import type { MessageKey } from '#/messages/messageTable';

/** The minimum score of each level, strongest first. */
const strengthLevels: readonly (readonly [score: number, level: number, label: MessageKey])[] = [
  [90, 5, 'very_strong'],
  [80, 4, 'strong'],
  [60, 3, 'average'],
  [50, 2, 'weak'],
  [1, 1, 'very_weak'],
];

interface PasswordStrength {
  /** The score, from 0 to 5. */
  readonly level: number;
  readonly label?: MessageKey;
}

export function getPasswordStrength(password: string): PasswordStrength {
  const score = passwordStrengthScore(password);
  const [, level = 0, label] = strengthLevels.find(([minScore]) => score >= minScore) ?? [];
  return { level, label };
}

const strengthPatterns = [/^.{8,}$/s, /[A-Z]/, /[a-z]/, /^[A-Za-z0-9]+$/, /[@!%*#?&]/];

/** Repeated characters count less. Length and variety add to the score. */
export function passwordStrengthScore(password: string): number {
  if (password === '') return 0;
  const characterCounts = new Map<string, number>();
  let total = 0;
  for (const character of password) {
    const times = (characterCounts.get(character) ?? 0) + 1;
    characterCounts.set(character, times);
    total += 5 / times;
  }
  total += (strengthPatterns.filter((pattern) => pattern.test(password)).length - 1) * 10;
  return Math.sign(total) * Math.round(Math.abs(total));
}
