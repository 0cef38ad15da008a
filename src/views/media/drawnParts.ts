import { densestDashes, lineOf, outlineOf, sideOf } from './drawnDashes';
import { filtersIn, stepsOf } from './filterSteps';
import { rulesByPart } from './rulesByPart';

/** A detailed map stays below; a browser draws as many within half a second. */
export const MOST_PARTS = 30_000;

/** A part that is drawn in another place costs more than one that stands there. */
const COPY = 5;

/** How many parts a line costs that goes from one side of the picture to the other. */
const CROSSING = 3;

/** How many dashes cost as much as one part. */
const DASHES = 30;

/** How many parts a layer costs, which is drawn by itself first. */
const LAYER = 20;

/** How many parts one step of a filter costs. */
const STEP = 10;

const endless = Number.POSITIVE_INFINITY;

/**
 * How much a browser has to draw for a vector picture. A few lines are enough for billions of parts: ten
 * copies of ten copies, patterns of patterns, masks on masks. Whatever names a part by "#" counts as
 * drawing it. References that can't be counted without drawing make it endless; drawing programs don't
 * write such.
 */
export function drawnParts(drawing: Document): number {
  if (drawing.getElementsByTagName('*').length > MOST_PARTS) return endless;
  const rules = rulesByPart(drawing);
  const ids = [...drawing.querySelectorAll('[id]')].map(({ id }) => id);
  // Names of layers, which are hardly ever referred to.
  const unusual = ids.filter((id) => !/^[\w.:-]*$/.test(id));
  const known = new Map<Element, number>();
  const side = sideOf(drawing.documentElement);
  const writtenAt = (element: Element) => [
    ...attributesOf(element),
    ...(rules?.get(element) ?? []),
  ];
  // Whatever is inside a dashed part gets its dashes: all are counted with the densest.
  const density = densestDashes([...drawing.querySelectorAll('*')].flatMap(writtenAt));

  function partsOf(element: Element): number {
    const before = known.get(element);
    if (before !== undefined) return before;
    // Until it is counted: a part that contains itself has no end.
    known.set(element, endless);
    let parts = 1 + cornersOf(element) / 50 + lettersIn(element) * 3 + stepsOf(element) * STEP;
    const line = lineOf(element);
    parts += Math.min(line / side, cornersOf(element)) * CROSSING;
    if (density > 0) parts += (outlineOf(element, line) * density) / DASHES;
    for (const child of element.children) parts += partsOf(child);
    for (const written of writtenAt(element)) {
      parts += partsNamed(element, written) + filtersIn(written) * COPY * STEP;
      if (isLayer(element, written)) parts += LAYER;
    }
    known.set(element, parts);
    return parts;
  }

  function partsNamed(element: Element, written: string): number {
    if (holdsDrawing(written) || isMoved(written)) return endless;
    if (!/^(xlink:)?href:|url\(|\\/i.test(written)) return 0;
    const value = plain(written);
    if (!value || value.length > 5_000) return value?.includes('#') === false ? 0 : endless;
    const close = value.replace(/\s+/g, '');
    const isMarker = close.includes('marker');
    // All that is inside gets it as well, wherever that is drawn.
    const isInherited = isMarker || /(fill|stroke):url/.test(close);
    const usual = [...value.matchAll(/#([\w.:-]+)/g)].map(([, id = '']) => id);
    let parts = 0;
    for (const id of [...usual, ...unusual.filter((one) => value.includes(`#${one}`))]) {
      const part = drawing.getElementById(id);
      if (!part) continue;
      if (part.localName.endsWith('Gradient')) parts += 1;
      else if (isInherited && element.children.length > 0) return endless;
      else parts += COPY * partsOf(part) * (isMarker ? 1 + cornersOf(element) : 1);
    }
    return parts;
  }
  return rules ? partsOf(drawing.documentElement) : endless;
}

/** The corners of a line, roughly. Its markers stand there. */
const cornersOf = (element: Element) =>
  ((element.getAttribute('d') ?? element.getAttribute('points'))?.length ?? 0) / 4;

/** Drawn on a ground of its own first. A part without others inside needs none to be pale. */
const isLayer = ({ children }: Element, written: string) =>
  /(^|[^-])(mix-blend-mode|isolation|mask)\s*:/i.test(written) ||
  (children.length > 0 && /(^|[^-])opacity\s*:/i.test(written));

/** Each letter is a drawing of its own. */
function lettersIn({ localName, namespaceURI, childNodes }: Element): number {
  const isText = /^(text|tspan|textPath)$/.test(localName) || namespaceURI?.endsWith('xhtml');
  if (!isText) return 0;
  return [...childNodes].reduce((sum, { nodeValue }) => sum + (nodeValue?.length ?? 0), 0);
}

/** Programs keep notes of their own beside them. */
const attributesOf = ({ attributes }: Element) =>
  [...attributes]
    .filter(({ namespaceURI }) => !namespaceURI || namespaceURI.endsWith('xlink'))
    .map(({ name, value }) => `${name}:${value}`);

/** Another vector picture inside this one. */
const holdsDrawing = (written: string) =>
  written
    .replace(/[\t\r\n]/g, '')
    .split(/data:/i)
    .slice(1)
    .some((data) => /svg|xml|html|css/i.test(data.slice(0, 100)));

/** An animation that puts other parts in the place of one. */
const isMoved = (written: string) =>
  /^attributeName:.*(href|dash|filter)|^(to|from|by|values):.*url\(/i.test(written);

/** As a browser reads it. Nothing where a style could hide a name, or hand it on to others. */
function plain(written: string): string | undefined {
  if (/\\|\/\*|^style:.*--/.test(written)) return undefined;
  try {
    return decodeURIComponent(written);
  } catch {
    return written;
  }
}
