import letters from './letters.json';

interface TextPosition {
  readonly x: number;
  /** The baseline of the text. */
  readonly y: number;
  readonly size: number;
  readonly align?: 'start' | 'middle';
}

/** The font size of the outlines in letters.json. */
const OUTLINE_SIZE = 250;

const characterOutlines: Readonly<
  Record<string, { readonly width: number; readonly path: string }>
> = letters;

/** Returns text as SVG paths. Images can't load fonts, and system fonts differ. */
export function textShapes(text: string, { x, y, size, align = 'start' }: TextPosition): string {
  let width = 0;
  const shapes = [...text].map((character) => {
    const { width: characterWidth, path } = characterOutlines[character] ?? {
      width: OUTLINE_SIZE / 4,
      path: '',
    };
    const shape = path && `<path transform="translate(${width})" d="${path}"/>`;
    width += characterWidth;
    return shape;
  });
  const scale = size / OUTLINE_SIZE;
  const start = align === 'middle' ? x - (width * scale) / 2 : x;
  return `<g transform="translate(${start} ${y}) scale(${scale})">${shapes.join('')}</g>`;
}
