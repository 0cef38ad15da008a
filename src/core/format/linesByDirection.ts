/**
 * Splits a text before each line that can have a direction of its own. Lines without letters, such as emoji, stay
 * with the line above.
 */
export const linesByDirection = (text: string): readonly string[] =>
  text.split(/(?<=\n)(?=.*\p{L})/u);
