import { svg } from './svg';
import { textShapes } from './text/text-shapes';

const leaf =
  '<path d="M20 78C20 40 44 18 82 14c2 38-18 62-62 64z" fill="#2d8a5f"/><path d="M24 76C38 56 52 42 72 26" stroke="#fff" stroke-width="4" fill="none"/>';

export const logo = (name: string) =>
  svg(360, 96, `${leaf}<g fill="#22443a">${textShapes(name, { x: 100, y: 64, size: 48 })}</g>`);

/** The logo without the company's name, which posts show instead of a photo. */
export const logoMark = () =>
  svg(
    132,
    132,
    `<path fill="#e3f2ea" d="M0 0h132v132H0z"/><g transform="translate(15 20)">${leaf}</g>`,
  );
