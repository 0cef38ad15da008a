/** In any unit but those of the letters around, which may be as small as one likes. */
const lengths = /^([\d.+-]+(e[+-]?\d+)?(px|pt|pc|mm|cm|in)?[\s,]*)+$/i;

/** What makes a line longer than its own element says. */
const isStretched =
  /vector-effect:\s*non|path\(|(width|height|font-size|\br[xy]?):\s*(\d{5}|[\d.]+e)/i;

/**
 * How many dashes a unit of length has at most, of all that is written in a drawing. A line as long as the
 * picture is wide can have a million, each of which costs as much as a corner.
 */
export function densestDashes(written: readonly string[]): number {
  const text = written.join(';').replace(/\/\*.*?\*\//gs, '');
  const densities = [...text.matchAll(/stroke-dasharray\s*:([^;]*)/gi)].map(([, value = '']) =>
    densityOf(value.replace(/!.*/, '').trim()),
  );
  const densest = densities.reduce((most, density) => Math.max(most, density), 0);
  return densest > 0 && isStretched.test(text) ? Number.POSITIVE_INFINITY : densest;
}

function densityOf(value: string): number {
  // "none", or what a browser doesn't understand either.
  if (!/[\d(]/.test(value)) return 0;
  if (!lengths.test(value)) return Number.POSITIVE_INFINITY;
  const period = value.split(/[\s,]+/).reduce((sum, length) => sum + Number.parseFloat(length), 0);
  // Nothing but zeros is a whole line.
  return period > 0 ? 1 / period : 0;
}

/** How long what a part draws with a pen is, at most. */
export function outlineOf(part: Element, line = lineOf(part)): number {
  const read = (name: string) => Math.abs(Number.parseFloat(part.getAttribute(name) ?? '')) || 0;
  const around = 7 * sizes.reduce((sum, name) => sum + read(name), 0);
  return Math.max(line || around, read('pathLength'));
}

const sizes = ['width', 'height', 'r', 'rx', 'ry', 'x1', 'y1', 'x2', 'y2', 'font-size'];

/** The length of a line that has corners. */
export function lineOf(part: Element): number {
  const points = part.getAttribute('points');
  const line = part.getAttribute('d') ?? (points && `M${points}`);
  if (!line) return 0;
  const path = document.createElementNS('http://www.w3.org/2000/svg', 'path');
  path.setAttribute('d', line);
  return path.getTotalLength();
}

/** The longer side of a drawing, in the units of its lines. */
export function sideOf(drawing: Element): number {
  const [, , width, height] = (drawing.getAttribute('viewBox') ?? '').split(/[\s,]+/).map(Number);
  const read = (name: string) => Number.parseFloat(drawing.getAttribute(name) ?? '') || 0;
  return Math.max(width || read('width'), height || read('height')) || 300;
}
