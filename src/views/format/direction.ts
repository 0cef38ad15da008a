/**
 * How a sentence is read whose language nobody tells. Most of its letters say so: the first one, by
 * which a browser goes, may belong to the name of somebody with another script.
 */
export function directionOf(sentence: string): 'ltr' | 'rtl' {
  const letters = sentence.match(/\p{L}/gu) ?? [];
  const fromRight = sentence.match(/[\p{Script=Arabic}\p{Script=Hebrew}]/gu) ?? [];
  return fromRight.length * 2 > letters.length ? 'rtl' : 'ltr';
}
