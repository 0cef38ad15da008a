import { parseXml, XmlElement, XmlText } from '@rgrove/parse-xml';
import { mayHave, stylesFrom } from './drawingStyles';

/** How long a picture may be, with all that it repeats written out. */
const MOST_LETTERS = 60_000;
/** The same for one that moves: it is drawn anew for every frame. */
const MOST_MOVING = 8_000;
/** What a letter of a text takes, which is a shape itself, and a group that is a picture itself. */
const DRAWN_APART = 200;
/** What the font of a text takes: the page waits while the browser makes one of its size. */
const LETTERS_FOR_FONT = 4;

/** What other parts look like, or are cut out by. */
const isShared = ({ name }: XmlElement) => /^(clipPath|(linear|radial)Gradient)$/.test(name);
const parts = new Set(
  `svg g a switch defs symbol use path rect circle ellipse line polyline polygon text tspan clipPath
  linearGradient radialGradient stop animateTransform`.split(/\s+/),
);
/** Drawing programs write more decimals than anybody can see. */
const unseen = /(?<=\.\d{3})\d+/g;

const isPart = (one: unknown): one is XmlElement =>
  one instanceof XmlElement && parts.has(one.name);

/** Also the words of a text, but not the blanks between its lines. */
const isLettering = (one: unknown): one is XmlElement | XmlText =>
  isPart(one) || (one instanceof XmlText && (one.text.trim() !== '' || !one.text.includes('\n')));

/**
 * A vector picture with nothing but shapes, plain text, colours and clips, much as phones know them. What it
 * repeats is written out in full, so that its length says what a browser will have to do.
 */
export function plainDrawing(text: string): string {
  // Thousands of old line ends would keep the parser busy for minutes.
  const tidy = text.replaceAll('\r', ' ').replace(/(<\/?)\w+:/g, '$1');
  const { root } = parseXml(tidy, { ignoreUndefinedEntities: true });
  if (root?.name !== 'svg') throw new TypeError('This is no picture');
  const all = [root];
  for (const part of all) all.push(...part.children.filter((one) => one instanceof XmlElement));
  const named = new Map(all.map((part) => [`#${part.attributes.id}`, part]));
  const sheets = all.filter(({ name }) => name === 'style').map((sheet) => sheet.text);
  const stylesOf = stylesFrom(sheets.join('\n'));
  const known = new Map<XmlElement, { look: string; inside: readonly (XmlElement | XmlText)[] }>();
  let length = 0;

  function count(letters: number): void {
    length += letters;
    if (length > MOST_LETTERS) throw new TypeError('The picture is too long to be drawn');
  }

  /** `colours` is how long the gradients of the groups around a part are. */
  function draw(part: XmlElement, colours = 0): string {
    const own = known.get(part) ?? { look: lookOf(part), inside: insideOf(part) };
    known.set(part, own);
    const { look, inside } = own;
    const tag = { a: 'g', use: 'g', symbol: 'svg' }[part.name] ?? part.name;
    const isApart = tag === 'svg' || (inside.length > 0 && /[ ";]opacity[=:]/.test(look));
    count(look.length + 2 * tag.length + 5 + colours + (isApart ? DRAWN_APART : 0));

    // A browser works out clips anew for each part that has them, and gradients also for each part inside.
    let inherited = colours;
    for (const [, id = ''] of look.matchAll(/url\('?(#[^')]+)/g)) {
      const used = named.get(id);
      const before = length;
      if (used && isShared(used)) draw(used);
      if (used?.name !== 'clipPath') inherited += length - before;
    }
    const drawn = inside.map((one) =>
      one instanceof XmlElement ? draw(one, inherited) : drawText(one.text),
    );
    return `<${tag}${look}>${drawn.join('')}</${tag}>`;
  }

  function insideOf(part: XmlElement): readonly (XmlElement | XmlText)[] {
    const inner = part.children.filter(isPart);
    const original = originalOf(part);
    switch (part.name) {
      case 'use':
        return original ? [original] : [];
      case 'defs':
        return inner.filter(isShared);
      case 'clipPath':
        // The page would wait while the browser makes one of several shapes.
        return inner.slice(0, 1).map((one) => originalOf(one) ?? one);
      case 'text':
      case 'tspan':
        return part.children.filter(isLettering);
      default:
        return inner.filter(({ name }) => name !== 'symbol');
    }
  }

  function originalOf({ attributes }: XmlElement): XmlElement | undefined {
    const original = named.get(attributes.href ?? attributes['xlink:href'] ?? '');
    return isPart(original) ? original : undefined;
  }

  function drawText(words: string): string {
    const letters = words.replace(/\s+/g, ' ');
    count(words.length + (letters.length + LETTERS_FOR_FONT) * DRAWN_APART);
    return letters.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  }

  function lookOf(part: XmlElement): string {
    const { x = 0, y = 0, transform = '' } = part.attributes;
    const moved = part.name === 'use' && { transform: `${transform} translate(${x} ${y})` };
    const look = Object.entries({ ...part.attributes, ...moved }).filter(
      ([key, value]) => mayHave(key, value) && (key !== 'id' || isShared(part)),
    );
    const original = isShared(part) && originalOf(part);
    if (original && !originalOf(original)) look.push(['href', `#${original.attributes.id}`]);
    // The page would wait while the browser looks for each font that is named.
    if (part.name === 'text') look.push(['font-family', 'sans-serif']);
    const style = stylesOf(part);
    if (style) look.push(['style', style]);
    return look
      .map(
        ([key, value]) =>
          ` ${key}="${/^(d|points)$/.test(key) ? value.replace(unseen, '') : value}"`,
      )
      .join('');
  }

  const drawn = draw(root);
  if (drawn.includes('<animateTransform')) count(MOST_LETTERS - MOST_MOVING);
  return drawn.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
}
