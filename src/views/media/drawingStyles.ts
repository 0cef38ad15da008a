import type { DrawingPart } from './drawingParts';

/** Colours, lines, letters, and where a part stands. */
const properties = new Set(
  `clip-path clip-rule color color-scheme display dominant-baseline fill fill-opacity fill-rule
  font-size font-style font-weight letter-spacing opacity paint-order stop-color stop-opacity stroke
  stroke-linecap stroke-linejoin stroke-miterlimit stroke-opacity stroke-width text-anchor transform
  transform-box transform-origin visibility`.split(/\s+/),
);

/** Words and numbers, but no lengths for which a font must be made. The only address is that of another part. */
export const isPlain = (value: string) =>
  /^(url\('?#[\p{L}\p{N}_.:-]+'?\)|(?!.*(url|\dr?(ex|ch|ic|cap|lh)))[\p{L}\p{N}\s_.,:;%#()/+'-]*)$/isu.test(
    value,
  );

/** Whether a style, or an attribute that says the same, may stand in a picture. */
export const maySet = (property: string, value: string) =>
  properties.has(property) && isPlain(value) && (property !== 'clip-path' || /^url/.test(value));

const plainStyle = (style: string) =>
  style
    .replace(/&#?\w+;|"/g, "'")
    .split(';')
    .map((one) => /^\s*([\w-]+)\s*:\s*([^!]*)/.exec(one)?.slice(1) ?? [])
    .filter(([property = '', value = '']) => maySet(property, value.trim()))
    .map((one) => `${one.join(':')};`)
    .join('');

const nameOf = (selector: string) => selector.trim().replace(/^:root$/, 'svg');

/**
 * Finds the styles of a part in the sheets of its picture and on itself. Of the sheets count rules for a
 * name, a class or an id, which is what drawing programs write.
 */
export function stylesFrom(sheets: string): (part: DrawingPart) => string {
  const rules = new Map<string, { readonly rank: number; readonly style: string }[]>();
  const plain = sheets
    .replace(/\/\*.*?(\*\/|$)/gs, '')
    .replace(/@[^@{};]*(;|\{([^{}]|\{[^{}]*\})*\}|$)/g, '');
  let place = 0;
  for (const [, selectors = '', found = ''] of plain.matchAll(/([^{}]+)(?:\{([^{}]*)\}?|\}|$)/g)) {
    const style = plainStyle(found);
    place += 1;
    for (const selector of style ? selectors.split(',').map(nameOf) : []) {
      const rank = place + ({ '#': 2e6, '.': 1e6 }[selector.charAt(0)] ?? 0);
      const known = rules.get(selector);
      if (known) known.push({ rank, style });
      else rules.set(selector, [{ rank, style }]);
    }
  }
  return ({ name, attributes }) => {
    const classes = new Set(attributes.get('class')?.split(/\s+/));
    return [name, `#${attributes.get('id')}`, ...[...classes].map((one) => `.${one}`)]
      .flatMap((selector) => rules.get(selector) ?? [])
      .sort((a, b) => a.rank - b.rank)
      .map(({ style }) => style)
      .concat(plainStyle(attributes.get('style') ?? ''))
      .join('');
  };
}
