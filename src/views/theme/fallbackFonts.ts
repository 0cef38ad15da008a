import { whenIdle } from '#/core/whenIdle';

/** Fonts for scripts that some devices don't support, each with a character to test for it. */
const fallbackFonts: readonly (readonly [letter: string, fetchFont: () => Promise<unknown>])[] = [
  ['ع', () => import('@fontsource-variable/noto-sans-arabic/wght.css')],
  ['क', () => import('@fontsource-variable/noto-sans-devanagari/wght.css')],
  ['ก', () => import('@fontsource-variable/noto-sans-thai/wght.css')],
  ['ក', () => import('@fontsource-variable/noto-sans-khmer/wght.css')],
  // This font also contains Japanese. Keep it before the Korean font, which contains only some
  // Japanese characters.
  ['汉', () => import('@fontsource-variable/noto-sans-sc/wght.css')],
  ['한', () => import('@fontsource-variable/noto-sans-kr/wght.css')],
];

/** No font has this character, so devices render their placeholder for missing ones. */
const UNSUPPORTED_CHARACTER = '\uffff';

/**
 * Adds fonts for scripts that the device doesn't support. Names and posts can be in any script.
 * Browsers only download the parts of a font that they need.
 */
export async function loadMissingFonts(): Promise<void> {
  const context = document.createElement('canvas').getContext('2d');
  if (!context) return;
  context.font = '100px system-ui, sans-serif';
  const shapeOf = (character: string) => {
    const shape = context.measureText(character);
    return [shape.width, shape.actualBoundingBoxAscent, shape.actualBoundingBoxRight].join();
  };
  for (const [letter, fetchFont] of fallbackFonts) {
    // Measuring a missing character is slow, because the device searches all of its fonts.
    await whenIdle();
    if (shapeOf(letter) === shapeOf(UNSUPPORTED_CHARACTER)) await fetchFont();
  }
}
