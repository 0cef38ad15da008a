import type { Company } from '../company/company';
import { people } from '../company/people/people';
import { coreValueWith } from '../company/values';
import { lettering } from './lettering/lettering';
import { motifOf } from './motifs';
import { portrait } from './portrait';
import { ground, spotStyle } from './spot';
import { svg } from './svg';

const titles: Readonly<Record<string, string>> = {
  appreciate: 'Thank you!',
  awards: 'Well deserved!',
};

const medal =
  '<path class="b" d="m52 92-12 28 16-3 9 13 10-30ZM108 92l12 28-16-3-9 13-10-30Z"/><circle class="s" cx="80" cy="60" r="56"/><circle class="p" cx="80" cy="60" r="45"/>';

/** Returns the image of a thank-you or award, with its core value and the people who received it. */
export function recognition(kind: string, valueId: string, ids: string[], company: Company) {
  const title = titles[kind];
  if (!title) return undefined;
  const { ground: colours, drawing } = motifOf(valueId);
  const value = coreValueWith(valueId)?.name ?? '';
  const words = `<g class="i">${lettering(title, { x: 64, y: 158, size: 92 })}<g opacity=".8">${lettering(value, { x: 66, y: 226, size: 44 })}</g></g>`;
  const motif =
    kind === 'awards'
      ? `<g transform="translate(692 40) scale(2.500)">${medal}<g transform="translate(28 21) scale(.65)">${drawing}</g></g>`
      : `<g transform="translate(630 56) scale(2.700)">${drawing}</g>`;
  const faces = ids.slice(0, 5).map((id, place) => face(company, Number(id), place));
  return svg(
    1080,
    480,
    `${spotStyle}<path ${ground(...colours)} d="M0 0h1080v480H0z"/><circle cx="850" cy="240" r="260" ${ground('rgb(255 255 255/25%)', 'rgb(255 255 255/8%)')}/>${motif}${words}${faces.join('')}`,
  );
}

const radius = 58;

function face(company: Company, id: number, place: number): string {
  const person = people(company).find(id);
  if (!person) return '';
  const x = 66 + radius + place * radius * 1.7;
  return `<g transform="translate(${x} 344)"><circle class="p o" r="${radius + 7}"/><svg x="${-radius}" y="${-radius}" width="${2 * radius}" height="${2 * radius}" viewBox="0 0 200 200"><clipPath id="round"><circle cx="100" cy="100" r="100"/></clipPath><g clip-path="url(#round)">${portrait(person)}</g></svg></g>`;
}

export function valueSign(valueId: string): string {
  const { ground: colours, drawing } = motifOf(valueId);
  return svg(
    240,
    240,
    `${spotStyle}<path ${ground(...colours)} d="M0 0h240v240H0z"/><g transform="translate(16 42) scale(1.300)">${drawing}</g>`,
  );
}
