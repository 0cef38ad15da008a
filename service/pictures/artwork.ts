/*
 * Draws a card as an SVG 1080 units wide: a gradient, confetti, and white text with a sign, a
 * title and, if the id matches one, the name of a core value. The kind selects the card, and a
 * kind without one gives undefined before any random call. The caller's Random places the
 * confetti, so the order of the calls to it shapes the picture.
 */
import type { Random } from '../company/random';
import { coreValues } from '../company/values';
import { escapeText } from '../markup';
import { gradient, svg } from './svg';

interface Card {
  readonly title: string;
  readonly sign: string;
  readonly colours: readonly [string, string];
}

const cards: Record<string, Card> = {
  thanks: { title: 'Thank you', sign: '★', colours: ['#3d7ff5', '#1c46b8'] },
  award: { title: 'Award', sign: '♛', colours: ['#f6b73c', '#d4760f'] },
  today_birthday: { title: 'Happy birthday!', sign: '✺', colours: ['#f783ac', '#a34ad1'] },
  today_work_anniversary: {
    title: 'Happy work anniversary!',
    sign: '✦',
    colours: ['#2bb4a0', '#146f8c'],
  },
  new_joinee_v2: { title: 'Welcome aboard!', sign: '☀', colours: ['#ffa751', '#e8505b'] },
  leaderboard: { title: 'Leaders of the month', sign: '▲', colours: ['#6c63ff', '#3a2fb0'] },
};

/** The people who are celebrated stand on the lower part of these. */
const tall = new Set(['today_birthday', 'today_work_anniversary', 'new_joinee_v2']);

/** The card that comes with thanks, awards and celebrations. */
export function artwork(kind: string, valueId: string | undefined, random: Random) {
  const card = cards[kind];
  if (!card) return undefined;
  // The baselines of the text follow from the middle: 200, 340 and 420 on a tall card, and 330,
  // 470 and 550 on the others.
  const [height, middle] = tall.has(kind) ? [1300, 270] : [720, 400];
  const value = coreValues.find((each) => each.id === valueId)?.name;
  const confetti = Array.from({ length: 46 }, () => {
    const [x, y, size] = [
      random.between(0, 1080),
      random.between(0, height),
      random.between(5, 16),
    ];
    const colour = random.pick(['#fff', '#ffe28a', '#9ff0e4', '#ffc2d6']);
    // Each piece turns around its own corner at x, y. Without that point, rotate would swing it
    // around the origin of the image.
    return `<rect x="${x}" y="${y}" width="${size}" height="${size * 2}" rx="3" fill="${colour}" opacity=".55" transform="rotate(${random.between(0, 180)} ${x} ${y})"/>`;
  }).join('');
  const lines = `<g fill="#fff" font-family="system-ui, sans-serif" text-anchor="middle"><text x="540" y="${middle - 70}" font-size="190">${card.sign}</text><text x="540" y="${middle + 70}" font-size="76" font-weight="700">${escapeText(card.title)}</text>${value ? `<text x="540" y="${middle + 150}" font-size="44" opacity=".85">${escapeText(value)}</text>` : ''}</g>`;
  const ground = `<defs>${gradient('a', ...card.colours)}</defs><path fill="url(#a)" d="M0 0h1080v${height}H0z"/>`;
  return svg(1080, height, ground + confetti + lines);
}
