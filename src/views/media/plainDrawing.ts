import { type DrawingPart, partsIn, readDrawing } from './drawingParts';
import { isPlain, maySet, stylesFrom } from './drawingStyles';

/** How long a picture may be, with all that it repeats written out. */
const MOST_LETTERS = 60_000;
/** The same for one that moves: it is drawn anew for every frame. */
const MOST_MOVING = 8_000;
/** What a letter of a text takes, which is a shape itself, and a group that is a picture itself. */
const DRAWN_APART = 200;
/** What the font of a text takes: the page waits while the browser makes one of its size. */
const LETTERS_FOR_FONT = 4;

const shared = new Set(['clipPath', 'linearGradient', 'radialGradient']);
const parts = new Set([
  ...'svg g a switch defs symbol use path rect circle ellipse line polyline polygon'.split(' '),
  ...'text tspan stop animateTransform'.split(' '),
  ...shared,
]);
const places = new Set(
  `x y x1 y1 x2 y2 dx dy cx cy r rx ry fx fy width height viewBox preserveAspectRatio d points offset
  gradientTransform gradientUnits spreadMethod clipPathUnits xml:space attributeName type from to by values
  dur begin repeatCount keyTimes keySplines calcMode additive`.split(/\s+/),
);

/** Of a clip one shape: the page would wait while the browser makes one of several. */
const insideOf = (part: DrawingPart) =>
  part.name === 'clipPath'
    ? partsIn(part)
        .filter(({ name }) => parts.has(name))
        .slice(0, 1)
    : part.inside;

/**
 * A vector picture with nothing but shapes, plain text, colours and clips, much as phones know them. What it
 * repeats is written out in full, so that its length says what a browser will have to do.
 */
export function plainDrawing(text: string): string | undefined {
  const drawing = readDrawing(text);
  if (!drawing) return undefined;
  const all = [drawing];
  for (const part of all) for (const inner of partsIn(part)) all.push(inner);
  const named = new Map(all.map((part) => [`#${part.attributes.get('id')}`, part]));
  const sheets = all.filter(({ name }) => name === 'style').flatMap(({ inside }) => inside);
  const stylesOf = stylesFrom(sheets.join('\n'));
  const looks = new Map<DrawingPart, string>();
  let length = 0;
  /** How long the gradients of the groups around a part are. */
  let gradients = 0;

  function count(letters: number): void {
    length += letters;
    if (length > MOST_LETTERS) throw new TypeError('The picture is too long to be drawn');
  }

  function draw(part: DrawingPart | undefined, around: string): string {
    if (!part || !parts.has(part.name)) return '';
    const { name, attributes } = part;
    const look = looks.get(part) ?? lookOf(part);
    looks.set(part, look);
    const tag = { a: 'g', use: 'g', symbol: 'svg' }[name] ?? name;
    count(look.length + 2 * tag.length + 5 + gradients);
    const isPale = partsIn(part).length > 0 && /[ ";]opacity[=:]/.test(look);
    if (isPale || tag === 'svg') count(DRAWN_APART);
    const repeated = name === 'use' ? named.get(attributes.get('href') ?? '') : undefined;
    if (repeated && around === 'clipPath') return draw(repeated, around);

    // A browser works out clips anew for each part that has them, and gradients also for each part inside.
    const outer = gradients;
    let own = 0;
    for (const [, id = ''] of look.matchAll(/url\('?(#[^')]+)/g)) {
      gradients = 0;
      const before = length;
      draw(named.get(id), '');
      if (named.get(id)?.name !== 'clipPath') own += length - before;
    }
    gradients = outer + own;
    const inside = repeated
      ? draw(repeated, name)
      : insideOf(part)
          .map((one) => drawInside(one, name))
          .join('');
    gradients = outer;
    return `<${tag}${look}>${inside}</${tag}>`;
  }

  function drawInside(one: DrawingPart | string, around: string): string {
    count(1);
    if (typeof one !== 'string') {
      const isForLater = one.name === 'symbol' || (around === 'defs' && !shared.has(one.name));
      return isForLater ? '' : draw(one, around);
    }
    if (!/^t(ext|span)$/.test(around)) return '';
    const isBetweenLines = one.includes('\n') && one.trim() === '';
    if (isBetweenLines) return '';
    const letters = one.replace(/\s+/g, ' ');
    count(one.length + (letters.length + LETTERS_FOR_FONT) * DRAWN_APART);
    return letters.replace(/&(?!#?\w+;)/g, '&amp;');
  }

  function lookOf(part: DrawingPart): string {
    const { name, attributes } = part;
    const mayHave = (key: string, value: string) => {
      if (maySet(key, value)) return true;
      if (!isPlain(value)) return false;
      if (key === 'href') return shared.has(name) && !named.get(value)?.attributes.has('href');
      return places.has(key) || (key === 'id' && shared.has(name));
    };
    const written = new Map([...attributes].filter(([key, value]) => mayHave(key, value)));
    for (const key of ['d', 'points']) {
      const line = written.get(key);
      // Drawing programs write more decimals than anybody can see.
      if (line) written.set(key, line.replace(/(\.\d{3})\d+/g, '$1'));
    }
    // The page would wait while the browser looks for each font that is named.
    if (name === 'text') written.set('font-family', 'sans-serif');
    const style = stylesOf(part);
    if (style) written.set('style', style);
    if (name === 'use') {
      const [x, y] = ['x', 'y'].map((key) => Number.parseFloat(written.get(key) ?? '') || 0);
      written.set('transform', `${written.get('transform') ?? ''} translate(${x} ${y})`);
    }
    return [...written].map(([key, value]) => ` ${key}="${value}"`).join('');
  }

  const drawn = draw(drawing, '');
  if (drawn.includes('<animateTransform')) count(MOST_LETTERS - MOST_MOVING);
  return drawn.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
}
