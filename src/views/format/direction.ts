/**
 * Returns the direction of most letters in a sentence. With `dir="auto"`, browsers use the first
 * letter, which may belong to a name in another script.
 */
export function textDirection(sentence: string): 'ltr' | 'rtl' {
  const letters = sentence.match(/\p{L}/gu) ?? [];
  const fromRight = sentence.match(/[\p{Script=Arabic}\p{Script=Hebrew}]/gu) ?? [];
  return fromRight.length * 2 > letters.length ? 'rtl' : 'ltr';
}
