import type { XmlElement } from '@rgrove/parse-xml';

/** Attributes and styles that elements may have. */
const allowedProperties = new Set(
  `additive attributeName begin by calcMode clip-path clip-rule clipPathUnits color color-scheme cx cy d
  display dominant-baseline dur dx dy fill fill-opacity fill-rule font-size font-style font-weight from fx fy
  gradientTransform gradientUnits height id keySplines keyTimes letter-spacing offset opacity paint-order
  points preserveAspectRatio r repeatCount rx ry spreadMethod stop-color stop-opacity stroke stroke-linecap
  stroke-linejoin stroke-miterlimit stroke-opacity stroke-width text-anchor to transform transform-box
  transform-origin type values viewBox visibility width x x1 x2 xml:space y y1 y2`.split(/\s+/),
);

/**
 * Matches text and numbers, but no units that depend on a font, because loading it blocks the page.
 * URLs can only refer to elements in the same SVG.
 */
const safeValue =
  /^(url\('?#[\p{L}\p{N}_.:-]+'?\)|(?!.*(url|\dr?(ex|ch|ic|cap|lh)))[\p{L}\p{N}\s_.,:;%#()/+'-]*)$/isu;

export const isAllowedProperty = (property: string, value: string) =>
  allowedProperties.has(property) &&
  safeValue.test(value) &&
  (property !== 'clip-path' || /^url/.test(value));

const sanitizeStyle = (style = '') =>
  style
    .replaceAll('"', "'")
    .split(';')
    .map((declaration) => /^\s*([\w-]+)\s*:\s*([^!]*)/.exec(declaration)?.slice(1) ?? [])
    .filter(([property = '', value = '']) => isAllowedProperty(property, value.trim()))
    .map((declaration) => `${declaration.join(':')};`)
    .join('');

interface StyleRule {
  readonly position: number;
  readonly style: string;
}

/**
 * Returns a function that finds the styles of an element in style sheets and in its `style`
 * attribute. Supports only selectors for an element name, a class or an id, which drawing programs
 * use.
 */
export function createStyleLookup(sheets: string): (part: XmlElement) => string {
  const rules = new Map<string, Set<StyleRule>>();
  const rulesOnly = sheets
    .replace(/\/\*.*?(\*\/|$)/gs, '')
    .replace(/@[^@{};]*(;|\{([^{}]|\{[^{}]*\})*\}|$)/g, '');
  for (const { index, 1: selectors = '', 2: declarations } of rulesOnly.matchAll(
    /([^{}]+)(?:\{([^{}]*)\}?|\}|$)/g,
  )) {
    const rule = { position: index, style: sanitizeStyle(declarations) };
    for (const part of rule.style ? selectors.split(',') : []) {
      const selector = part.trim().replace(/^:root$/, 'svg');
      rules.set(selector, (rules.get(selector) ?? new Set()).add(rule));
    }
  }
  /** Returns the styles of all matching rules. Each rule counts once, even if several selectors match. */
  function stylesFor(selectors: Iterable<string>): string {
    const matches = Array.from(selectors, (selector) => [...(rules.get(selector) ?? [])]);
    const matchingRules = [...new Set(matches.flat())].sort((a, b) => a.position - b.position);
    return matchingRules.map(({ style }) => style).join('');
  }
  return ({ name, attributes }) => {
    const classes = new Set(attributes.class?.split(/\s+/).map((className) => `.${className}`));
    const sheetStyles = [[name], classes, [`#${attributes.id}`]].map(stylesFor);
    return sheetStyles.join('') + sanitizeStyle(attributes.style);
  };
}
