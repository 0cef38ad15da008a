import { gifPath, gifs } from '../company/gifs';
import type { Random } from '../company/random';
import { lettering } from './lettering/lettering';
import { svg } from './svg';

const colours = [
  ['#ffb703', '#fb5607'],
  ['#8ecae6', '#1c6ea4'],
  ['#b8f2c6', '#2a9d6f'],
  ['#ffc8dd', '#b5179e'],
  ['#d0bfff', '#5f3dc4'],
] as const;

const moves = [
  'to{transform:translateY(-34px)}',
  'from{transform:rotate(-9deg)}to{transform:rotate(9deg)}',
  'from{transform:scale(.82)}to{transform:scale(1.12)}',
  'from{transform:translateX(-26px)}to{transform:translateX(26px)}',
] as const;

/** What a colleague picks when a picture of the right words says it better. */
export function movingWords(path: string, random: Random): string | undefined {
  const words = gifs.find((gif) => gifPath(gif) === path)?.text;
  if (!words) return undefined;
  const [ground, ink] = random.pick(colours);
  // All of them lie in the middle square, which is what the list of GIFs shows.
  const size = Math.min(96, 470 / words.length);
  const motion = `<style>@keyframes m{${random.pick(moves)}}#words{animation:m .45s ease-in-out infinite alternate;transform-origin:center}</style>`;
  const dots = Array.from({ length: 18 }, () => {
    return `<circle cx="${random.between(0, 480)}" cy="${random.between(0, 320)}" r="${random.between(5, 22)}" fill="#fff" opacity=".45"/>`;
  }).join('');
  const text = `<g id="words" fill="${ink}">${lettering(words, { x: 240, y: 160 + size / 3, size, align: 'middle' })}</g>`;
  return svg(480, 320, `${motion}<path fill="${ground}" d="M0 0h480v320H0z"/>${dots}${text}`);
}
