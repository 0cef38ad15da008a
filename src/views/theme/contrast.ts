const DARK_TEXT = '#041a2f';
const WHITE = '#ffffff';

/** The minimum contrast of small text, as WCAG AA requires. */
const MIN_CONTRAST = 4.5;

type Rgb = readonly [red: number, green: number, blue: number];

/** Parses a color of the form "#RRGGBB". Returns `undefined` for all others. */
function parseRgb(hex: string): Rgb | undefined {
  const digits = /^#([\da-f]{6})$/i.exec(hex)?.[1];
  if (!digits) return undefined;
  const value = Number.parseInt(digits, 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

function luminance([red, green, blue]: Rgb): number {
  const linear = (channel: number) => {
    const value = channel / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);
}

/** Returns the contrast ratio of two "#RRGGBB" colors, from 1 to 21. */
export function contrast(a: string, b: string): number {
  const [first, second] = [parseRgb(a), parseRgb(b)];
  if (!first || !second) return 1;
  const [light, dark] = [luminance(first), luminance(second)].sort((a, b) => b - a) as [
    number,
    number,
  ];
  return (light + 0.05) / (dark + 0.05);
}

/**
 * Returns white or dark text, whichever is easier to read on the background. Returns `undefined` if
 * that isn't "#RRGGBB".
 */
export function textColorOn(fill: string): string | undefined {
  if (!parseRgb(fill)) return undefined;
  return contrast(fill, WHITE) >= MIN_CONTRAST || contrast(fill, WHITE) > contrast(fill, DARK_TEXT)
    ? WHITE
    : DARK_TEXT;
}
