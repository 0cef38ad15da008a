import letters from './letters.json';

interface Place {
  readonly x: number;
  /** The baseline of the text. */
  readonly y: number;
  readonly size: number;
  readonly align?: 'start' | 'middle';
}

/** The font size of the outlines in letters.json. */
const DRAWN = 250;

const outlines: Readonly<Record<string, { readonly width: number; readonly path: string }>> =
  letters;

/** Returns text as SVG paths. Images can't load fonts, and system fonts differ. */
export function lettering(words: string, { x, y, size, align = 'start' }: Place): string {
  let width = 0;
  const shapes = [...words].map((letter) => {
    const { width: own, path } = outlines[letter] ?? { width: DRAWN / 4, path: '' };
    const shape = path && `<path transform="translate(${width})" d="${path}"/>`;
    width += own;
    return shape;
  });
  const scale = size / DRAWN;
  const start = align === 'middle' ? x - (width * scale) / 2 : x;
  return `<g transform="translate(${start} ${y}) scale(${scale})">${shapes.join('')}</g>`;
}
