import type { Person } from '../people/person';
import { coreValues, hashtagOf } from '../values';

interface Stretch {
  readonly offset: number;
  readonly length: number;
}

interface Entity {
  readonly type: string;
  readonly mutability: 'MUTABLE' | 'IMMUTABLE';
  readonly data: object;
}

/** A part of a line, with its style or the entity behind it, such as a link or mention. */
interface Part {
  readonly text: string;
  readonly style?: string;
  readonly entity?: Entity;
}

const paragraphs: readonly (readonly [mark: RegExp, type: string])[] = [
  [/^# /, 'header-one'],
  [/^## /, 'header-two'],
  [/^### /, 'header-three'],
  [/^> /, 'blockquote'],
  [/^ *- /, 'unordered-list-item'],
  [/^ *\d+\. /, 'ordered-list-item'],
  [/^/, 'unstyled'],
];

const marks = /(\{\d\}|\{#[^}]+\}|\*\*[^*]+\*\*|\*[^*]+\*|\[[^\]]+\]\([^)]+\))/;

/**
 * Converts a text to the format in which posts and comments are stored. It supports:
 *
 *     # ## ###  headings       - 1.   lists, two spaces for each level       >  quotes
 *     **bold**  *italic*       [text](address)       {1} the first person     {#Own It} a core value
 */
export function richText(text: string, people: readonly Person[]): string {
  const entityMap: Record<string, Entity> = {};
  const blocks = text.split('\n').map((line, index) => {
    const [mark, type] = paragraphs.find(([each]) => each.test(line)) as [RegExp, string];
    const entityRanges: (Stretch & { key: number })[] = [];
    const inlineStyleRanges: (Stretch & { style: string })[] = [];
    let written = '';
    for (const each of line.replace(mark, '').split(marks)) {
      const { text, style, entity } = read(each, people);
      const stretch = { offset: written.length, length: text.length };
      if (style) inlineStyleRanges.push({ ...stretch, style });
      if (entity) {
        const key = Object.keys(entityMap).length;
        entityRanges.push({ ...stretch, key });
        entityMap[key] = entity;
      }
      written += text;
    }
    const depth = (/^ */.exec(line)?.[0].length ?? 0) / 2;
    return { key: `b${index}`, text: written, type, depth, inlineStyleRanges, entityRanges };
  });
  return JSON.stringify({ blocks, entityMap });
}

function read(part: string, people: readonly Person[]): Part {
  if (!marks.test(part)) return { text: part };
  const inside = part.slice(1, -1);
  if (part.startsWith('**')) return { text: inside.slice(1, -1), style: 'BOLD' };
  if (part.startsWith('*')) return { text: inside, style: 'ITALIC' };
  if (part.startsWith('{#')) return coreValue(inside.slice(1));
  if (part.startsWith('{')) return mention(people[Number(inside) - 1]);
  const [text = '', url] = inside.split('](');
  return { text, entity: { type: 'LINK', mutability: 'MUTABLE', data: { url } } };
}

function mention(person: Person | undefined): Part {
  if (!person) return { text: 'somebody' };
  const { id, fullName, email } = person;
  const data = { mention: { name: fullName, avatar: '', user_id: String(id), email } };
  return { text: fullName, entity: { type: 'mention', mutability: 'IMMUTABLE', data } };
}

function coreValue(name: string): Part {
  const text = hashtagOf(name);
  const number = coreValues.findIndex((value) => value.name === name) + 1;
  const data = { mention: { name: text, id: String(number) } };
  return { text, entity: { type: '#mention', mutability: 'IMMUTABLE', data } };
}
