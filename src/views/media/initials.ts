/** The first letters of the first and the last name. */
export function getInitials(name: string): string {
  const words = name.split(/\s+/).filter((word) => /^\p{L}/u.test(word));
  const letters = (words.length > 1 ? [words[0], words.at(-1)] : words).map(firstLetter);
  // Arabic letters would join into one shape without something between them. A font of another
  // script may lack this sign, and WebKit then draws a box for the letter before it.
  return letters.join(/\p{Script=Arabic}/u.test(letters[0] ?? '') ? '\u200c' : '');
}

function firstLetter(word = ''): string {
  return (word.match(/^\p{L}\p{M}*/u)?.[0] ?? '').toLocaleUpperCase();
}

/** The same name gets the same one of `count` colours everywhere. */
export function nameColorIndex(name: string, count: number): number {
  let sum = 0;
  for (const character of name) sum = (sum * 31 + (character.codePointAt(0) ?? 0)) % 65_521;
  return sum % count;
}
