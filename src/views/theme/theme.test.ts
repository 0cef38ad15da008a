import { readFileSync } from 'node:fs';
import { describe, expect, test } from 'vitest';
import { contrast, textColorOn } from './contrast';

const css = readFileSync(new URL('./theme.css', import.meta.url), 'utf8');

/** Returns the light and dark values of a color in `theme.css`. */
function token(name: string): readonly [light: string, dark: string] {
  const value = new RegExp(`--${name}: (.*);`).exec(css)?.[1] ?? '';
  const colors = value.match(/#[\da-f]{6}/g) ?? [];
  const [light = 'missing', dark = light] = colors;
  return [light, dark];
}

const PAGES = ['canvas', 'surface', 'raised'];
const TEXTS = ['ink', 'ink-soft', 'ink-faint', 'accent-text', 'danger', 'success-text', 'copper'];
const FILLS = [
  ['accent', 'on-accent'],
  ['danger', 'on-danger'],
  ['success', 'on-success'],
  ['notice', 'on-notice'],
  ['pinned', 'on-pinned'],
  ['inverse', 'on-inverse'],
];

describe('has enough contrast', () => {
  test.each([
    ...TEXTS.flatMap((text) => PAGES.map((page) => [text, page])),
    ...FILLS.map(([fill, text]) => [text, fill]),
  ] as [string, string][])('%s on %s', (text, background) => {
    for (const mode of [0, 1] as const) {
      expect(contrast(token(text)[mode], token(background)[mode])).toBeGreaterThanOrEqual(4.5);
    }
  });

  test.each(['#ffd166', '#0b6e4f', '#ffffff', '#777777'])('text on a button in %s', (color) => {
    expect(contrast(color, textColorOn(color) ?? '')).toBeGreaterThanOrEqual(4.4);
  });
});
