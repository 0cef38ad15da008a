import { whenIdle } from '#/core/whenIdle';

/** Scripts that some device doesn't know, each with one of its letters. */
const fallbackFonts: readonly (readonly [letter: string, fetchFont: () => Promise<unknown>])[] = [
  ['ع', () => import('@fontsource-variable/noto-sans-arabic/wght.css')],
  ['क', () => import('@fontsource-variable/noto-sans-devanagari/wght.css')],
  ['ก', () => import('@fontsource-variable/noto-sans-thai/wght.css')],
  ['ក', () => import('@fontsource-variable/noto-sans-khmer/wght.css')],
  // Has the Japanese letters as well. It comes before the Korean font, which has some of them too.
  ['汉', () => import('@fontsource-variable/noto-sans-sc/wght.css')],
  ['한', () => import('@fontsource-variable/noto-sans-kr/wght.css')],
];

/** Stands for no letter: every device draws its sign for those that it doesn't know. */
const UNSUPPORTED_CHARACTER = '\uffff';

/**
 * Names and posts come in any script. The device's own letters are at hand and look familiar; only
 * where it has none for a script a font of ours joins in, of which the browser fetches what it needs.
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
    // A device may have to look through all of its fonts.
    await whenIdle();
    if (shapeOf(letter) === shapeOf(UNSUPPORTED_CHARACTER)) await fetchFont();
  }
}
