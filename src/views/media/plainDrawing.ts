import { type DrawingPart, partsIn, readDrawing } from './drawingParts';
import { isPlain, maySet, stylesFrom } from './drawingStyles';

/** How long a picture may be, written out in full. */
const MOST_LETTERS = 400_000;
/** What each part takes of that besides its own letters. */
const PART = 100;
/** What each letter takes that is drawn. */
const DRAWN_LETTER = 60;
/** Emoji are pictures themselves, each as large as one likes. */
const EMOJI = 4_000;
const emoji = /[\u2300-\u2bff\ud83c-\ud83e]|&#/g;
/** A line takes longer to draw than an area, and is as many times as long. */
const LINE = 3;
/** A pale group is drawn on a ground of its own first. Within another one it costs as many times more. */
const LAYER = 10;
/** A picture that moves is drawn anew for every frame. */
const FRAMES = 20;
/** The longest clip or gradient: a browser may work it out anew for all that it covers. */
const LONGEST_SHARED = 3_000;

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

/** What a part is in: the name of that, how many pale groups, and whether it draws lines. */
interface Around {
  readonly name: string;
  readonly layers: number;
  readonly hasLine: boolean;
}

const top: Around = { name: '', layers: 0, hasLine: false };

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
  let room = MOST_LETTERS;

  function take(letters: number): void {
    room -= letters;
    if (room < 0) throw new TypeError('The picture is too long to be drawn');
  }

  function draw(part: DrawingPart | undefined, around: Around): string {
    take(PART);
    if (!part || !parts.has(part.name)) return '';
    const { name, attributes } = part;
    const repeated = name === 'use' ? named.get(attributes.get('href') ?? '') : undefined;
    if (repeated && around.name === 'clipPath') return draw(repeated, around);

    const letters = [...attributes.values()].join().length;
    take(letters);
    const look = lookOf(part);
    const [, pen] = /[ ";]stroke[=:]"?([^";]*)/.exec(look) ?? [];
    const hasLine = pen ? pen !== 'none' : around.hasLine;
    take(Math.max(0, look.length - letters) + (hasLine ? look.length * (LINE - 1) : 0));
    const isPale = partsIn(part).length > 0 && /[ ";]opacity[=:]/.test(look);
    const layers = around.layers + Number(isPale);
    if (isPale) take(PART * LAYER ** layers);
    // A browser works out what a part is cut to for each part that is.
    for (const [, id] of look.matchAll(/clip-path[^(]*\('?(#[^')]+)/g))
      draw(named.get(id ?? ''), top);

    const here = { name, layers, hasLine };
    const inside = repeated
      ? draw(repeated, here)
      : part.inside.map((one) => drawInside(one, here)).join('');
    const tag = { a: 'g', use: 'g', symbol: 'svg' }[name] ?? name;
    if (shared.has(name)) {
      if (inside.length > LONGEST_SHARED) take(MOST_LETTERS);
      // Several shapes are made one, each corner compared with all others.
      if (name === 'clipPath' && partsIn(part).length > 1) take(inside.length ** 2 / PART);
    }
    return `<${tag}${look}>${inside}</${tag}>`;
  }

  function drawInside(one: DrawingPart | string, around: Around): string {
    if (typeof one !== 'string') {
      const isForLater = one.name === 'symbol' || (around.name === 'defs' && !shared.has(one.name));
      return isForLater ? '' : draw(one, around);
    }
    if (!/^t(ext|span)$/.test(around.name)) return '';
    take(one.length * DRAWN_LETTER + (one.match(emoji)?.length ?? 0) * EMOJI);
    return one.replace(/&(?!#?\w+;)/g, '&amp;');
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
    const style = stylesOf(part);
    if (style) written.set('style', style);
    if (name === 'use') {
      const [x, y] = ['x', 'y'].map((key) => Number.parseFloat(written.get(key) ?? '') || 0);
      written.set('transform', `${written.get('transform') ?? ''} translate(${x} ${y})`);
    }
    return [...written].map(([key, value]) => ` ${key}="${value}"`).join('');
  }

  const drawn = draw(drawing, top);
  if (drawn.includes('<animateTransform')) take((MOST_LETTERS - room) * (FRAMES - 1));
  return drawn.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
}
