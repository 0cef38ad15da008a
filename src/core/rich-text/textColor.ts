/** The colour among a block's styles: "#" with six digits, or eight of which the first two are alpha. */
export function parseTextColor(inlineStyles: readonly string[]): string | undefined {
  const style = inlineStyles.find((name) => name.startsWith('#'));
  const [, alpha = '', color] = /^#([\da-f]{2})?([\da-f]{6})$/i.exec(style ?? '') ?? [];
  return color && `#${color}${alpha}`;
}
