/** Returns the initials of the first and last name. */
export function getInitials(name: string): string {
  const words = name.split(/\s+/).filter((word) => /^\p{L}/u.test(word));
  const letters = (words.length > 1 ? [words[0], words.at(-1)] : words).map(firstLetter);
  // Separate Arabic letters, which would join into one shape. Don't do this for other scripts: if
  // their font lacks this invisible character, WebKit renders a box.
  return letters.join(/\p{Script=Arabic}/u.test(letters[0] ?? '') ? '\u200c' : '');
}

function firstLetter(word = ''): string {
  return (word.match(/^\p{L}\p{M}*/u)?.[0] ?? '').toLocaleUpperCase();
}

/** Returns a color index below `count`, which is always the same for a name. */
export function nameColorIndex(name: string, count: number): number {
  let sum = 0;
  for (const character of name) sum = (sum * 31 + (character.codePointAt(0) ?? 0)) % 65_521;
  return sum % count;
}
