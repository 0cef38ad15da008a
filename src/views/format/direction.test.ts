import { expect, it } from 'vitest';
import { textDirection } from './direction';

it.each([
  ['خالد has a birthday soon', 'ltr'],
  ['يحتفل Tomás بعيد ميلاده قريبًا', 'rtl'],
  ['2026?', 'ltr'],
])('the direction of "%s" is %s', (sentence, direction) => {
  expect(textDirection(sentence)).toBe(direction);
});
