/**
 * Returns the length of a text. Characters of Chinese, Japanese and Korean count twice, because
 * many names and words consist of only one or two.
 */
export const weightedLength = (text: string): number =>
  text.replace(/[\p{sc=Han}\p{sc=Hangul}\p{sc=Hiragana}\p{sc=Katakana}]/gu, '$&$&').length;
