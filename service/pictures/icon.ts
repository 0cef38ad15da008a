import * as icons from 'ionicons/icons';
import type { IconName } from '../company/icons';
import { svg } from './svg';

const iconDrawings: Readonly<Record<string, string>> = icons;

/** Returns an icon as SVG elements, whose size and color depend on the page. */
export function iconDrawing(name: IconName): string {
  const drawing = iconDrawings[name] ?? '';
  return drawing.slice(drawing.indexOf('<'));
}

/** Returns the image of a group, an award or a link. */
export function iconPicture(colour?: string, name?: string): string | undefined {
  return drawIcon(colour, name, { width: 480, size: 0.62 });
}

/** Returns the image of a voucher: an icon with space around it. */
export function wideIconPicture(colour?: string, name?: string): string | undefined {
  return drawIcon(colour, name, { width: 1080, size: 0.5 });
}

interface PictureSize {
  readonly width: number;
  /** The scale of the icon, which is 512 units wide and high. */
  readonly size: number;
}

function drawIcon(colour = '', name = '', { width, size }: PictureSize): string | undefined {
  const drawing = Object.hasOwn(iconDrawings, name) ? iconDrawings[name] : undefined;
  if (!/^[0-9a-f]{6}$/.test(colour) || !drawing) return undefined;
  const lines = drawing.slice(drawing.indexOf('>') + 1, drawing.lastIndexOf('<'));
  const [x, y] = [width / 2 - 256 * size, 240 - 256 * size];
  return svg(
    width,
    480,
    `<path fill="#${colour}" d="M0 0h${width}v480H0z"/><circle cx="${width - 80}" cy="60" r="260" fill="#fff" opacity=".12"/><g transform="translate(${x} ${y}) scale(${size})" fill="#fff">${lines}</g>`,
  );
}
