/**
 * Finds the part of a text that an edit has replaced, from `start` to `end`, and by how many
 * characters the text has grown.
 */
export function findReplacement(before: string, after: string) {
  const shorterLength = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorterLength && before[start] === after[start]) start++;
  let unchangedAtEnd = 0;
  while (
    unchangedAtEnd < shorterLength - start &&
    before.at(-1 - unchangedAtEnd) === after.at(-1 - unchangedAtEnd)
  )
    unchangedAtEnd++;
  return { start, end: before.length - unchangedAtEnd, growth: after.length - before.length };
}
