/**
 * How much a word says, in letters. A sign of Chinese, Japanese or Korean says as much as two: many whole
 * names and words have but one or two.
 */
export const weightedLength = (text: string): number =>
  text.replace(/[\p{sc=Han}\p{sc=Hangul}\p{sc=Hiragana}\p{sc=Katakana}]/gu, '$&$&').length;
