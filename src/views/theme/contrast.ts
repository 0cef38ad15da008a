const DARK_TEXT = '#041a2f';
const WHITE = '#ffffff';

/** The least contrast at which small text can be read by everybody. */
const MIN_CONTRAST = 4.5;

type Rgb = readonly [red: number, green: number, blue: number];

/** The parts of "#RRGGBB"; undefined for anything else. */
function parseRgb(hex: string): Rgb | undefined {
  const digits = /^#([\da-f]{6})$/i.exec(hex)?.[1];
  if (!digits) return undefined;
  const value = Number.parseInt(digits, 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

function luminance([red, green, blue]: Rgb): number {
  const linear = (channel: number) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);
}

/** How far two colours of the form "#RRGGBB" stand apart, from 1 to 21. */
export function contrast(a: string, b: string): number {
  const [first, second] = [parseRgb(a), parseRgb(b)];
  if (!first || !second) return 1;
  const [light, dark] = [luminance(first), luminance(second)].sort((a, b) => b - a) as [
    number,
    number,
  ];
  return (light + 0.05) / (dark + 0.05);
}

/** White or ink, whichever is easier to read on a fill; undefined when the fill isn't "#RRGGBB". */
export function textColorOn(fill: string): string | undefined {
  if (!parseRgb(fill)) return undefined;
  return contrast(fill, WHITE) >= MIN_CONTRAST || contrast(fill, WHITE) > contrast(fill, DARK_TEXT)
    ? WHITE
    : DARK_TEXT;
}
