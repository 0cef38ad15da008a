import { escapeText } from '../markup';
import { svg } from './svg';

/** What stands for an award, a voucher or a link; the sign comes as the numbers of its letters. */
export function sign(colour = '', letters = ''): string | undefined {
  if (!/^[0-9a-f]{6}$/.test(colour) || !/^[0-9a-f]{2,5}(-[0-9a-f]{2,5})*$/.test(letters)) {
    return undefined;
  }
  const text = String.fromCodePoint(...letters.split('-').map((each) => Number.parseInt(each, 16)));
  return svg(
    480,
    480,
    `<path fill="#${colour}" d="M0 0h480v480H0z"/><circle cx="240" cy="240" r="170" fill="#fff" opacity=".16"/><text x="240" y="318" font-family="system-ui, sans-serif" font-size="220" fill="#fff" text-anchor="middle">${escapeText(text)}</text>`,
  );
}
