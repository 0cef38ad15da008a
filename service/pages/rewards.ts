import type { Call } from '../call';
import { escapeText } from '../markup';
import { page } from './page';

const vouchers = [
  { name: 'Corner Bookshop', points: 500, sign: '📚', colour: '#5b6ee1' },
  { name: 'Cinema for two', points: 900, sign: '🎬', colour: '#c2466b' },
  { name: 'Garden Centre', points: 750, sign: '🌱', colour: '#3f9b6b' },
  { name: 'Dinner at Olivetta', points: 2000, sign: '🍝', colour: '#d17a2c' },
  { name: 'Weekend by the sea', points: 12000, sign: '🏖️', colour: '#2f94b8' },
  { name: 'Running shoes', points: 4500, sign: '👟', colour: '#7a52c7' },
  { name: 'Plant a tree', points: 100, sign: '🌳', colour: '#4c8c3a' },
  { name: 'Museum year pass', points: 1800, sign: '🖼️', colour: '#9a6a3c' },
];

/** What points can be spent on. */
export const rewards = ({ company }: Call) =>
  page(
    'Rewards',
    `<p>Something nice, with thanks from everybody at ${escapeText(company.name)}.</p><div class="grid">${vouchers
      .map(
        ({ name, points, sign, colour }) =>
          `<div class="card"><div class="tile" style="background:${colour}">${sign}</div><b>${escapeText(name)}</b><small>${points.toLocaleString('en')} points</small></div>`,
      )
      .join('')}</div>`,
  );
