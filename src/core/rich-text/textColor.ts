/**
 * Returns the text color from the styles of a block. It is "#" with six digits, or with eight
 * digits that begin with the alpha value.
 */
export function parseTextColor(inlineStyles: readonly string[]): string | undefined {
  const style = inlineStyles.find((name) => name.startsWith('#'));
  const [, alpha = '', color] = /^#([\da-f]{2})?([\da-f]{6})$/i.exec(style ?? '') ?? [];
  return color && `#${color}${alpha}`;
}
