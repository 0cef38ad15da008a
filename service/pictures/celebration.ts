/*
 * Draws a square background for a celebration: a coloured ground, faint shapes in staggered rows,
 * and two lines of flags along the top. The kind picks the colours and the shape, and a kind
 * without an entry gives undefined. The flags get their colours from the classes in
 * illustrationStyle, so that style has to stay in the image.
 */
import type { Random } from '../company/random';
import { backgroundStyle, illustrationStyle } from './illustration';
import { svg } from './svg';

interface Occasion {
  readonly background: readonly [light: string, dark: string];
  /** SVG elements that fall from the sky, such as balloons. Their center is at 0, 0. */
  readonly fallingShape: string;
}

const occasions: Readonly<Record<string, Occasion>> = {
  today_birthday: {
    background: ['#ffc2cf', '#5c2c3c'],
    fallingShape:
      '<path d="M0-46c22 0 36 16 36 36S16 34 3 38l7 10h-20l7-10C-16 34-36 10-36-10s14-36 36-36Z"/><path d="M0 48c-8 14 8 20 0 36" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/>',
  },
  today_work_anniversary: {
    background: ['#b5e6d9', '#1d4a45'],
    fallingShape:
      '<path d="m0-44 13 27 30 4-22 21 6 30L0 24l-27 14 6-30-22-21 30-4Z" stroke="#fff" stroke-width="8" stroke-linejoin="round"/>',
  },
  new_joinee_v2: {
    background: ['#ffdb94', '#57431c'],
    fallingShape:
      '<path d="M0 38C-28 20-40 8-40-10a20 20 0 0 1 40-7 20 20 0 0 1 40 7c0 18-12 30-40 48Z"/>',
  },
};

const flags = ['c', 'b', 'p', 's'];

/**
 * Returns the background of a celebration post. It has no text, because the app adds it in the
 * user's language.
 */
export function celebrationPicture(kind: string, random: Random): string | undefined {
  const occasion = occasions[kind];
  if (!occasion) return undefined;
  // Five columns and seven rows. Index 7 is column 2 of row 1, at 648, 400 before the random
  // shift, because odd rows move right by half a column.
  const signs = Array.from({ length: 35 }, (_, index) => {
    const [column, row] = [index % 5, Math.floor(index / 5)];
    const x = 108 + column * 216 + (row % 2) * 108 + random.between(-24, 24);
    const y = 250 + row * 150 + random.between(-20, 20);
    return `<g transform="translate(${x} ${y}) rotate(${random.between(-18, 18)}) scale(${random.between(7, 10) / 10})">${occasion.fallingShape}</g>`;
  });
  // The shapes inherit their fill from the group. The two lines of flags meet at 540 and run 60
  // units past the edges.
  return svg(
    1080,
    1080,
    `${illustrationStyle}<path ${backgroundStyle(...occasion.background)} d="M0 0h1080v1080H0z"/><g ${backgroundStyle('#fff', '#fff8')} opacity=".3">${signs.join('')}</g>${bunting(-60, 540)}${bunting(540, 1140)}`,
  );
}

/** Returns a line of flags between two points. */
function bunting(startX: number, endX: number): string {
  const [top, sag, count] = [26, 110, 6];
  // A parabola that is lowest halfway: 26 + 4 * 110 * 0.25 = 136.
  const at = (share: number) =>
    [startX + (endX - startX) * share, top + 4 * sag * share * (1 - share)] as const;
  const cloths = Array.from({ length: count }, (_, index) => {
    const [[x1, y1], [x2, y2]] = [at((index + 0.14) / count), at((index + 0.86) / count)];
    const [x, y] = [(x1 + x2) / 2, (y1 + y2) / 2 + 84];
    return `<path class="${flags[index % flags.length]} w" d="M${x1} ${y1}L${x2} ${y2}L${x} ${y}Z"/>`;
  });
  // A quadratic curve gets only halfway to its control point, so twice the sag also gives 136, and
  // the cloths hang exactly on the line.
  const line = `<path class="l w" d="M${startX} ${top}Q${(startX + endX) / 2} ${top + 2 * sag} ${endX} ${top}"/>`;
  return cloths.join('') + line;
}
