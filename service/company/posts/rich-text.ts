/*
 * Turns lines of simple markup into a JSON string of blocks and entities. Each line becomes one
 * block: its leading mark gives the type, and the rest is split into parts that parsePart strips
 * of their marks. Styles and entities are kept apart from the plain text, as ranges that point
 * into it. The entity map is shared by the blocks of one text, so a range finds its link or
 * mention by key.
 */
import type { Person } from '../people/person';
import { coreValues, hashtagOf } from '../values';

interface TextRange {
  readonly offset: number;
  readonly length: number;
}

interface Entity {
  readonly type: string;
  readonly mutability: 'MUTABLE' | 'IMMUTABLE';
  readonly data: object;
}

/** A part of a line, with its style or the entity behind it, such as a link or mention. */
interface TextPart {
  readonly text: string;
  readonly style?: string;
  readonly entity?: Entity;
}

/**
 * The first match wins, so the catch-all `/^/` must stay last. It matches every line, which is why
 * the cast in parseMarkup holds.
 */
const paragraphTypes: readonly (readonly [mark: RegExp, type: string])[] = [
  [/^# /, 'header-one'],
  [/^## /, 'header-two'],
  [/^### /, 'header-three'],
  [/^> /, 'blockquote'],
  [/^ *- /, 'unordered-list-item'],
  [/^ *\d+\. /, 'ordered-list-item'],
  [/^/, 'unstyled'],
];

/**
 * The outer group makes split keep the marked parts: `a **b** c` gives `a `, `**b**` and ` c`.
 * Without a `g` flag, test keeps no position between calls.
 */
const inlinePattern = /(\{\d\}|\{#[^}]+\}|\*\*[^*]+\*\*|\*[^*]+\*|\[[^\]]+\]\([^)]+\))/;

/**
 * Converts a text to the format in which posts and comments are stored. It supports:
 *
 *     # ## ###  headings       - 1.   lists, two spaces for each level       >  quotes
 *     **bold**  *italic*       [text](url)           {1} the first person     {#Own It} a core value
 */
export function parseMarkup(text: string, people: readonly Person[]): string {
  const entityMap: Record<string, Entity> = {};
  const blocks = text.split('\n').map((line, index) => {
    const [mark, type] = paragraphTypes.find(([each]) => each.test(line)) as [RegExp, string];
    const entityRanges: (TextRange & { key: number })[] = [];
    const inlineStyleRanges: (TextRange & { style: string })[] = [];
    let plainText = '';
    for (const each of line.replace(mark, '').split(inlinePattern)) {
      const { text, style, entity } = parsePart(each, people);
      // Must be taken before the text is appended: in `Hello **you**`, the bold part gets offset 6
      // and length 3.
      const stretch = { offset: plainText.length, length: text.length };
      if (style) inlineStyleRanges.push({ ...stretch, style });
      if (entity) {
        const key = Object.keys(entityMap).length;
        entityRanges.push({ ...stretch, key });
        entityMap[key] = entity;
      }
      plainText += text;
    }
    // Counted on the raw line, because removing a list mark also removes its spaces. Two spaces
    // give depth 1.
    const depth = (/^ */.exec(line)?.[0].length ?? 0) / 2;
    return { key: `b${index}`, text: plainText, type, depth, inlineStyleRanges, entityRanges };
  });
  return JSON.stringify({ blocks, entityMap });
}

/**
 * Longer marks are tested first, since `**` also starts with `*` and `{#` with `{`.
 */
function parsePart(part: string, people: readonly Person[]): TextPart {
  if (!inlinePattern.test(part)) return { text: part };
  const innerText = part.slice(1, -1);
  if (part.startsWith('**')) return { text: innerText.slice(1, -1), style: 'BOLD' };
  if (part.startsWith('*')) return { text: innerText, style: 'ITALIC' };
  if (part.startsWith('{#')) return coreValuePart(innerText.slice(1));
  if (part.startsWith('{')) return mentionPart(people[Number(innerText) - 1]);
  const [text = '', url] = innerText.split('](');
  return { text, entity: { type: 'LINK', mutability: 'MUTABLE', data: { url } } };
}

function mentionPart(person: Person | undefined): TextPart {
  if (!person) return { text: 'somebody' };
  const { id, fullName, email } = person;
  const data = { mention: { name: fullName, avatar: '', user_id: String(id), email } };
  return { text: fullName, entity: { type: 'mention', mutability: 'IMMUTABLE', data } };
}

function coreValuePart(name: string): TextPart {
  const text = hashtagOf(name);
  // Numbers start at 1; a name that is not found gives 0.
  const number = coreValues.findIndex((value) => value.name === name) + 1;
  const data = { mention: { name: text, id: String(number) } };
  return { text, entity: { type: '#mention', mutability: 'IMMUTABLE', data } };
}
