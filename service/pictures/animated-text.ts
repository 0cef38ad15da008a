import { gifPath, gifs } from '../company/gifs';
import type { Random } from '../company/random';
import { svg } from './svg';
import { textShapes } from './text/text-shapes';

const colours = [
  ['#ffb703', '#fb5607'],
  ['#8ecae6', '#1c6ea4'],
  ['#b8f2c6', '#2a9d6f'],
  ['#ffc8dd', '#b5179e'],
  ['#d0bfff', '#5f3dc4'],
] as const;

/** Animations that end where they start. */
const animations = [
  { type: 'translate', values: '0 0;0 -34;0 0' },
  { type: 'rotate', values: '-9;9;-9' },
  { type: 'scale', values: '.82;1.12;.82' },
  { type: 'translate', values: '-26 0;26 0;-26 0' },
] as const;

/** Returns an animated image with the text of a GIF. */
export function animatedText(path: string, random: Random): string | undefined {
  const words = gifs.find((gif) => gifPath(gif) === path)?.text;
  if (!words) return undefined;
  const [ground, ink] = random.pick(colours);
  // The text has to fit into the central square, because the list of GIFs crops the rest.
  const size = Math.min(96, 470 / words.length);
  const { type, values } = random.pick(animations);
  const easingCurve = '.42 0 .58 1';
  const motion = `<animateTransform attributeName="transform" type="${type}" values="${values}" dur=".9s" calcMode="spline" keyTimes="0;.5;1" keySplines="${easingCurve};${easingCurve}" repeatCount="indefinite"/>`;
  const dots = Array.from({ length: 18 }, () => {
    return `<circle cx="${random.between(0, 480)}" cy="${random.between(0, 320)}" r="${random.between(5, 22)}" fill="#fff" opacity=".45"/>`;
  }).join('');
  const text = `<g transform="translate(240 160)" fill="${ink}"><g>${motion}${textShapes(words, { x: 0, y: size / 3, size, align: 'middle' })}</g></g>`;
  return svg(480, 320, `<path fill="${ground}" d="M0 0h480v320H0z"/>${dots}${text}`);
}
