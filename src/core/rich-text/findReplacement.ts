/** What has been replaced in a text: from `start` to `end`, and by how much that made it longer. */
export function findReplacement(before: string, after: string) {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start++;
  let same = 0;
  while (same < shorter - start && before.at(-1 - same) === after.at(-1 - same)) same++;
  return { start, end: before.length - same, growth: after.length - before.length };
}
