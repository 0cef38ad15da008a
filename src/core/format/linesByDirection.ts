/**
 * Splits a text into parts that can have their own text direction. Lines without letters, such as
 * emoji, belong to the line above.
 */
export const linesByDirection = (text: string): readonly string[] =>
  text.split(/(?<=\n)(?=.*\p{L})/u);
