/*
 * Draws the wide card for a thank-you or an award and the square picture of a core value, both
 * with the drawing and colours from getCoreValueDrawing. The card shows up to five portraits below
 * its text, and a kind without a title gives undefined. Both images include illustrationStyle,
 * which the classes of the drawings depend on.
 */
import type { Company } from '../company/company';
import { people } from '../company/people/people';
import { coreValueWith } from '../company/values';
import { getCoreValueDrawing } from './core-value-drawings';
import { backgroundStyle, illustrationStyle } from './illustration';
import { portrait } from './portrait';
import { svg } from './svg';
import { textShapes } from './text/text-shapes';

const cardTitles: Readonly<Record<string, string>> = {
  appreciate: 'Thank you!',
  awards: 'Well deserved!',
};

const medal =
  '<path class="b" d="m52 92-12 28 16-3 9 13 10-30ZM108 92l12 28-16-3-9 13-10-30Z"/><circle class="s" cx="80" cy="60" r="56"/><circle class="p" cx="80" cy="60" r="45"/>';

/** Returns the image of a thank-you or award, with its core value and the people who received it. */
export function recognitionPicture(kind: string, valueId: string, ids: string[], company: Company) {
  const title = cardTitles[kind];
  if (!title) return undefined;
  const { background: colours, drawing } = getCoreValueDrawing(valueId);
  const value = coreValueWith(valueId)?.name ?? '';
  const text = `<g class="i">${textShapes(title, { x: 64, y: 158, size: 92 })}<g opacity=".8">${textShapes(value, { x: 66, y: 226, size: 44 })}</g></g>`;
  // On an award, the drawing shrinks to 0.65 and sits in the centre of the medal: 28 + 80 * 0.65 =
  // 80 and 21 + 60 * 0.65 = 60.
  const motif =
    kind === 'awards'
      ? `<g transform="translate(692 40) scale(2.500)">${medal}<g transform="translate(28 21) scale(.65)">${drawing}</g></g>`
      : `<g transform="translate(630 56) scale(2.700)">${drawing}</g>`;
  const faces = ids.slice(0, 5).map((id, index) => portraitCircle(company, Number(id), index));
  return svg(
    1080,
    480,
    `${illustrationStyle}<path ${backgroundStyle(...colours)} d="M0 0h1080v480H0z"/><circle cx="850" cy="240" r="260" ${backgroundStyle('rgb(255 255 255/25%)', 'rgb(255 255 255/8%)')}/>${motif}${text}${faces.join('')}`,
  );
}

const radius = 58;

function portraitCircle(company: Company, id: number, index: number): string {
  const person = people(company).find(id);
  // Someone who isn't found leaves a gap, because the others keep the place of their index.
  if (!person) return '';
  // The centres are 98.6 units apart and the circles 130 wide, so each portrait overlaps the one
  // before. The fifth is at 518.4.
  const x = 66 + radius + index * radius * 1.7;
  return `<g transform="translate(${x} 344)"><circle class="p o" r="${radius + 7}"/><svg x="${-radius}" y="${-radius}" width="${2 * radius}" height="${2 * radius}" viewBox="0 0 200 200"><clipPath id="round"><circle cx="100" cy="100" r="100"/></clipPath><g clip-path="url(#round)">${portrait(person)}</g></svg></g>`;
}

/**
 * After scaling, a drawing takes up 208 by 156 units, so the offsets 16 and 42 centre it.
 */
export function coreValuePicture(valueId: string): string {
  const { background: colours, drawing } = getCoreValueDrawing(valueId);
  return svg(
    240,
    240,
    `${illustrationStyle}<path ${backgroundStyle(...colours)} d="M0 0h240v240H0z"/><g transform="translate(16 42) scale(1.300)">${drawing}</g>`,
  );
}
