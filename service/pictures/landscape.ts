/*
 * Draws a landscape of 1200 by 800 units: a sky with a gradient, a sun and four ridges of hills.
 * One random scheme sets all the colours. Later elements cover earlier ones, so the sun can sink
 * behind the hills.
 */
import type { Random } from '../company/random';
import { gradient, svg } from './svg';

const width = 1200;
const height = 800;

/** The colors of the sky from top to bottom, the sun, and the hills from back to front. */
const colorSchemes = [
  {
    sky: ['#fde7c9', '#f7a072'],
    light: '#fff3d6',
    hills: ['#e58f65', '#b8605a', '#7a3f55', '#452b46'],
  },
  {
    sky: ['#bfe3ff', '#f4fbff'],
    light: '#fffbe6',
    hills: ['#a9cfc0', '#77b091', '#4d8a6a', '#2d5f4b'],
  },
  {
    sky: ['#2b2d5b', '#8a5a83'],
    light: '#f6e7ff',
    hills: ['#5d4777', '#443463', '#2f264c', '#1c1933'],
  },
  {
    sky: ['#d9e4ec', '#f5efe6'],
    light: '#ffffff',
    hills: ['#b9c6cf', '#90a4b1', '#667e8f', '#3f5667'],
  },
  {
    sky: ['#8fd3d6', '#fef6e4'],
    light: '#fff2b8',
    hills: ['#f2c078', '#e09f5a', '#6fa392', '#33706b'],
  },
] as const;

export function landscapePicture(random: Random): string {
  const { sky, light, hills } = random.pick(colorSchemes);
  const sun = `<circle cx="${random.between(200, 1000)}" cy="${random.between(150, 360)}" r="${random.between(45, 90)}" fill="${light}" opacity=".9"/>`;
  // The levels are 320, 445, 570 and 695, and a ridge in front hides the lower part of those
  // behind it.
  const ridges = hills.map((colour, index) => hillPath(320 + index * 125, colour, random)).join('');
  const background = `<defs>${gradient('s', sky[0], sky[1])}</defs><path fill="url(#s)" d="M0 0h${width}v${height}H0z"/>`;
  return svg(width, height, background + sun + ridges);
}

function hillPath(level: number, colour: string, random: Random): string {
  const step = 200;
  let path = `M0 ${height}V${level}`;
  for (let x = 0; x < width; x += step) {
    // The peak is a control point, which the curve only approaches. As y grows downwards, a draw
    // of 90 puts it above the level and -50 below.
    const peak = level - random.between(-50, 90);
    path += `Q${x + step / 2} ${peak} ${x + step} ${level + random.between(-30, 30)}`;
  }
  return `<path d="${path}V${height}z" fill="${colour}"/>`;
}
