import type { Person } from '../people/person';

/**
 * The text of a post or comment in the form in which it is stored: a block of plain text beside
 * a map of what stands for more than its letters. `{1}` becomes a mention of the first person.
 */
export function richText(template: string, people: readonly Person[] = []): string {
  const entityRanges: { offset: number; length: number; key: number }[] = [];
  const entityMap: Record<string, object> = {};
  let text = '';
  for (const part of template.split(/(\{\d\})/)) {
    const person = /^\{\d\}$/.test(part) ? people[Number(part[1]) - 1] : undefined;
    if (person) {
      const key = entityRanges.length;
      entityRanges.push({ offset: text.length, length: person.fullName.length, key });
      entityMap[key] = {
        type: 'mention',
        mutability: 'IMMUTABLE',
        data: { mention: naming(person) },
      };
    }
    text += person?.fullName ?? part;
  }
  const block = { text, type: 'unstyled', depth: 0, inlineStyleRanges: [], entityRanges };
  return JSON.stringify({ blocks: [block], entityMap });
}

const naming = ({ id, fullName, email }: Person) => ({
  name: fullName,
  avatar: '',
  user_id: String(id),
  email,
});
