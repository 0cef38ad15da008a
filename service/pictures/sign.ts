import * as icons from 'ionicons/icons';
import type { Sign } from '../company/signs';
import { svg } from './svg';

const drawings: Readonly<Record<string, string>> = icons;

/** A drawing by itself, as markup: the page that it stands in gives it size and colour. */
export function drawingOf(name: Sign): string {
  const drawing = drawings[name] ?? '';
  return drawing.slice(drawing.indexOf('<'));
}

/** What stands for a group, an award, a voucher or a link. */
export function sign(colour = '', name = ''): string | undefined {
  const drawing = Object.hasOwn(drawings, name) ? drawings[name] : undefined;
  if (!/^[0-9a-f]{6}$/.test(colour) || !drawing) return undefined;
  const lines = drawing.slice(drawing.indexOf('>') + 1, drawing.lastIndexOf('<'));
  return svg(
    480,
    480,
    `<path fill="#${colour}" d="M0 0h480v480H0z"/><circle cx="400" cy="60" r="260" fill="#fff" opacity=".12"/><g transform="translate(82 82) scale(.62)" fill="#fff">${lines}</g>`,
  );
}
