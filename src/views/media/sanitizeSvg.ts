import { parseXml, XmlElement, XmlText } from '@rgrove/parse-xml';
import { createStyleLookup, isAllowedProperty } from './svgStyles';

/** The maximum length of a sanitized SVG, in which repeated elements are expanded. */
const MAX_SVG_LENGTH = 60_000;
/** The limit for animated SVGs is lower, because browsers render each frame. */
const MAX_ANIMATIONS = 8_000;
/**
 * Some elements are slow to render. Each character of a text and each transparent group counts as
 * this many characters of the SVG.
 */
const GROUP_COST = 200;
/**
 * The font of a text counts as this many additional characters, because creating it blocks the
 * page.
 */
const FONT_COST = 4;

/** Whether other elements can refer to the element as their fill or clip path. */
const isReferencedPart = ({ name }: XmlElement) =>
  /^(clipPath|(linear|radial)Gradient)$/.test(name);
const allowedElements = new Set(
  `svg g a switch defs symbol use path rect circle ellipse line polyline polygon text tspan clipPath
  linearGradient radialGradient stop animateTransform`.split(/\s+/),
);
/** Drawing programs write more decimals than anyone can see. */
const extraDecimals = /(?<=\.\d{3})\d+/g;

const isAllowedElement = (node: unknown): node is XmlElement =>
  node instanceof XmlElement && allowedElements.has(node.name);

/** Whether the node belongs to the content of a text. Ignores the line breaks between elements. */
const isTextContent = (node: unknown): node is XmlElement | XmlText =>
  isAllowedElement(node) ||
  (node instanceof XmlText && (node.text.trim() !== '' || !node.text.includes('\n')));

/**
 * Returns an SVG that contains only shapes, plain text, colors and clip paths. Repeated elements
 * are expanded, so that the length shows how long browsers need to render it. Throws if that is too
 * long.
 */
export function sanitizeSvg(text: string): string {
  // Remove carriage returns. Thousands of them would block the parser for minutes.
  const tidy = text.replaceAll('\r', ' ').replace(/(<\/?)\w+:/g, '$1');
  const { root } = parseXml(tidy, { ignoreUndefinedEntities: true });
  if (root?.name !== 'svg') throw new TypeError('This is no picture');
  const all = [root];
  for (const part of all) all.push(...part.children.filter((one) => one instanceof XmlElement));
  const named = new Map(all.map((part) => [`#${part.attributes.id}`, part]));
  const sheets = all.filter(({ name }) => name === 'style').map((sheet) => sheet.text);
  const stylesOf = createStyleLookup(sheets.join('\n'));
  const cachedParts = new Map<
    XmlElement,
    { look: string; inside: readonly (XmlElement | XmlText)[] }
  >();
  let length = 0;

  function count(letters: number): void {
    length += letters;
    if (length > MAX_SVG_LENGTH) throw new TypeError('The picture is too long to be drawn');
  }

  /**
   * Returns the markup of an element. `gradientLength` is the length of the gradients that it
   * inherits.
   */
  function renderPart(part: XmlElement, colours = 0): string {
    const cachedPart = cachedParts.get(part) ?? {
      look: styleAttributes(part),
      inside: allowedChildren(part),
    };
    cachedParts.set(part, cachedPart);
    const { look, inside } = cachedPart;
    const tag = { a: 'g', use: 'g', symbol: 'svg' }[part.name] ?? part.name;
    const isApart = tag === 'svg' || (inside.length > 0 && /[ ";]opacity[=:]/.test(look));
    count(look.length + 2 * tag.length + 5 + colours + (isApart ? GROUP_COST : 0));

    // Browsers compute a clip path for each element that uses it, and a gradient also for all
    // elements inside.
    let inherited = colours;
    for (const [, id = ''] of look.matchAll(/url\('?(#[^')]+)/g)) {
      const used = named.get(id);
      const previous = length;
      if (used && isReferencedPart(used)) renderPart(used);
      if (used?.name !== 'clipPath') inherited += length - previous;
    }
    const drawn = inside.map((element) =>
      element instanceof XmlElement ? renderPart(element, inherited) : escapeText(element.text),
    );
    return `<${tag}${look}>${drawn.join('')}</${tag}>`;
  }

  function allowedChildren(part: XmlElement): readonly (XmlElement | XmlText)[] {
    const inner = part.children.filter(isAllowedElement);
    const original = findReferencedPart(part);
    switch (part.name) {
      case 'use':
        return original ? [original] : [];
      case 'defs':
        return inner.filter(isReferencedPart);
      case 'clipPath':
        // Keep only the first shape. Combining several would block the page.
        return inner.slice(0, 1).map((element) => findReferencedPart(element) ?? element);
      case 'text':
      case 'tspan':
        return part.children.filter(isTextContent);
      default:
        return inner.filter(({ name }) => name !== 'symbol');
    }
  }

  function findReferencedPart({ attributes }: XmlElement): XmlElement | undefined {
    const original = named.get(attributes.href ?? attributes['xlink:href'] ?? '');
    return isAllowedElement(original) ? original : undefined;
  }

  function escapeText(text: string): string {
    const letters = text.replace(/\s+/g, ' ');
    count(text.length + (letters.length + FONT_COST) * GROUP_COST);
    return letters.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  }

  function styleAttributes(part: XmlElement): string {
    const { x = 0, y = 0, transform = '' } = part.attributes;
    const moved = part.name === 'use' && { transform: `${transform} translate(${x} ${y})` };
    const look = Object.entries({ ...part.attributes, ...moved }).filter(
      ([key, value]) => isAllowedProperty(key, value) && (key !== 'id' || isReferencedPart(part)),
    );
    const original = isReferencedPart(part) && findReferencedPart(part);
    if (original && !findReferencedPart(original))
      look.push(['href', `#${original.attributes.id}`]);
    // Replace the font. Searching for unknown fonts would block the page.
    if (part.name === 'text') look.push(['font-family', 'sans-serif']);
    const style = stylesOf(part);
    if (style) look.push(['style', style]);
    return look
      .map(
        ([key, value]) =>
          ` ${key}="${/^(d|points)$/.test(key) ? value.replace(extraDecimals, '') : value}"`,
      )
      .join('');
  }

  const drawn = renderPart(root);
  if (drawn.includes('<animateTransform')) count(MAX_SVG_LENGTH - MAX_ANIMATIONS);
  return drawn.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
}
