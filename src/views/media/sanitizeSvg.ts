import { parseXml, XmlElement, XmlText } from '@rgrove/parse-xml';
import { createStyleLookup, isAllowedProperty } from './svgStyles';

/** The maximum length of a sanitized SVG, in which repeated elements are expanded. */
const MAX_SVG_LENGTH = 60_000;
/** The limit for animated SVGs is lower, because browsers render each frame. */
const MAX_ANIMATED_SVG_LENGTH = 8_000;
/**
 * Added to the length of an SVG for each character of a text and each transparent group, because
 * they are slow to render.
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
  const normalizedText = text.replaceAll('\r', ' ').replace(/(<\/?)\w+:/g, '$1');
  const { root } = parseXml(normalizedText, { ignoreUndefinedEntities: true });
  if (root?.name !== 'svg') throw new TypeError('This is no picture');
  const elements = [root];
  for (const part of elements)
    elements.push(...part.children.filter((child) => child instanceof XmlElement));
  const elementsById = new Map(elements.map((part) => [`#${part.attributes.id}`, part]));
  const sheets = elements.filter(({ name }) => name === 'style').map((sheet) => sheet.text);
  const stylesOf = createStyleLookup(sheets.join('\n'));
  const cachedParts = new Map<
    XmlElement,
    { attributes: string; children: readonly (XmlElement | XmlText)[] }
  >();
  let length = 0;

  function count(characters: number): void {
    length += characters;
    if (length > MAX_SVG_LENGTH) throw new TypeError('The picture is too long to be drawn');
  }

  /**
   * Returns the markup of an element. `gradientLength` is the length of the gradients that it
   * inherits.
   */
  function renderPart(part: XmlElement, gradientLength = 0): string {
    const cachedPart = cachedParts.get(part) ?? {
      attributes: styleAttributes(part),
      children: allowedChildren(part),
    };
    cachedParts.set(part, cachedPart);
    const { attributes, children } = cachedPart;
    const tag = { a: 'g', use: 'g', symbol: 'svg' }[part.name] ?? part.name;
    const needsLayer =
      tag === 'svg' || (children.length > 0 && /[ ";]opacity[=:]/.test(attributes));
    count(attributes.length + 2 * tag.length + 5 + gradientLength + (needsLayer ? GROUP_COST : 0));

    // Browsers compute a clip path for each element that uses it, and a gradient also for all
    // elements inside.
    let inheritedLength = gradientLength;
    for (const [, id = ''] of attributes.matchAll(/url\('?(#[^')]+)/g)) {
      const referencedPart = elementsById.get(id);
      const previousLength = length;
      if (referencedPart && isReferencedPart(referencedPart)) renderPart(referencedPart);
      if (referencedPart?.name !== 'clipPath') inheritedLength += length - previousLength;
    }
    const markup = children.map((element) =>
      element instanceof XmlElement
        ? renderPart(element, inheritedLength)
        : escapeText(element.text),
    );
    return `<${tag}${attributes}>${markup.join('')}</${tag}>`;
  }

  function allowedChildren(part: XmlElement): readonly (XmlElement | XmlText)[] {
    const allowedElements = part.children.filter(isAllowedElement);
    const referencedPart = findReferencedPart(part);
    switch (part.name) {
      case 'use':
        return referencedPart ? [referencedPart] : [];
      case 'defs':
        return allowedElements.filter(isReferencedPart);
      case 'clipPath':
        // Keep only the first shape of a clip path. Combining several would block the page.
        return allowedElements.slice(0, 1).map((element) => findReferencedPart(element) ?? element);
      case 'text':
      case 'tspan':
        return part.children.filter(isTextContent);
      default:
        return allowedElements.filter(({ name }) => name !== 'symbol');
    }
  }

  function findReferencedPart({ attributes }: XmlElement): XmlElement | undefined {
    const referencedPart = elementsById.get(attributes.href ?? attributes['xlink:href'] ?? '');
    return isAllowedElement(referencedPart) ? referencedPart : undefined;
  }

  function escapeText(text: string): string {
    const characters = text.replace(/\s+/g, ' ');
    count(text.length + (characters.length + FONT_COST) * GROUP_COST);
    return characters.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  }

  function styleAttributes(part: XmlElement): string {
    const { x = 0, y = 0, transform = '' } = part.attributes;
    const translation = part.name === 'use' && { transform: `${transform} translate(${x} ${y})` };
    const attributes = Object.entries({ ...part.attributes, ...translation }).filter(
      ([key, value]) => isAllowedProperty(key, value) && (key !== 'id' || isReferencedPart(part)),
    );
    const referencedPart = isReferencedPart(part) && findReferencedPart(part);
    if (referencedPart && !findReferencedPart(referencedPart))
      attributes.push(['href', `#${referencedPart.attributes.id}`]);
    // Replace the fonts of an SVG. Searching for unknown ones would block the page.
    if (part.name === 'text') attributes.push(['font-family', 'sans-serif']);
    const style = stylesOf(part);
    if (style) attributes.push(['style', style]);
    return attributes
      .map(
        ([key, value]) =>
          ` ${key}="${/^(d|points)$/.test(key) ? value.replace(extraDecimals, '') : value}"`,
      )
      .join('');
  }

  const markup = renderPart(root);
  if (markup.includes('<animateTransform')) count(MAX_SVG_LENGTH - MAX_ANIMATED_SVG_LENGTH);
  return markup.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
}
