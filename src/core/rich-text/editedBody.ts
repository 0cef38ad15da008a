import { equals } from '#/core/records/equality';
import { isObject } from '#/core/records/fields';
import { isMention } from './baseBlock';
import { editableParagraph, editableText } from './editableText';
import { entityStretches } from './entityStretches';
import { joined, linesOf } from './lines';
import type { MentionText } from './mentionText';
import { pairedParagraphs } from './pairedParagraphs';
import type { RawDraftBlock, RawDraftContent } from './rawContent';
import { readContent } from './readContent';
import { stretchesAfter } from './stretchesAfter';
import { writeRichText } from './writeRichText';

/**
 * The document of an edited message. What is written on the website has headings, lists, styles and named
 * links, of which the field shows only the words: all of this stays, also in a paragraph whose words have
 * changed. Nothing for a message without any: the text alone says all there is to it then.
 */
export function editedBody(
  message: string,
  after: MentionText,
  groupId: string,
): object | undefined {
  const body = parsed(message);
  if (!body) return undefined;
  const known = editableText(message);
  if (after.text === known.text && equals(after.mentions, known.mentions)) return body;
  const content = readContent(message);
  const stored = body.blocks;
  if (!Array.isArray(stored) || stored.length !== content.blocks.length) return undefined;
  if (!isObject(body.entityMap) || !hasForm(content)) return undefined;

  const entityMap: Record<string, unknown> = { ...body.entityMap };
  const keys = Object.keys(entityMap).map(Number).filter(Number.isInteger);
  let nextKey = Math.max(-1, ...keys) + 1;
  const before = content.blocks.map((each) => linesOf(editableParagraph(each, content)));
  const pairs =
    before.length === 1 ? [{ words: after, from: 0 }] : pairedParagraphs(before, linesOf(after));
  const blocks = pairs.map(({ words, from = -1 }) => {
    const [paragraph, lines] = [content.blocks[from], before[from]];
    if (lines && equals(joined(lines), words)) return stored[from];
    const written = writeRichText(words, groupId);
    const [block] = written.blocks;
    const mentions = block.entityRanges.map((range) => {
      const key = nextKey++;
      entityMap[key] = written.entityMap[range.key];
      return { ...range, key };
    });
    if (!paragraph) return { ...block, entityRanges: mentions };
    const { styles, links } = formAfter(paragraph, content, block.text);
    const entityRanges = [...links, ...mentions].sort((a, b) => a.offset - b.offset);
    return { ...stored[from], text: block.text, inlineStyleRanges: styles, entityRanges };
  });
  return { ...body, blocks, entityMap: namedIn(blocks, entityMap) };
}

/** Who was mentioned only in words that are gone isn't told of them any more. */
function namedIn(blocks: readonly unknown[], entityMap: Readonly<Record<string, unknown>>) {
  const ranges = blocks.flatMap((block) => (isObject(block) ? block.entityRanges : []));
  const keys = new Set(ranges.map((range) => isObject(range) && String(range.key)));
  return Object.fromEntries(Object.entries(entityMap).filter(([key]) => keys.has(key)));
}

function parsed(message: string): Readonly<Record<string, unknown>> | undefined {
  try {
    const body: unknown = JSON.parse(message);
    return isObject(body) ? body : undefined;
  } catch {
    return undefined;
  }
}

/** More than the app itself writes: one plain paragraph that may name people. */
const hasForm = ({ blocks, entityMap }: RawDraftContent) =>
  blocks.length > 1 ||
  blocks.some(
    ({ type, inlineStyleRanges }) => type !== 'unstyled' || inlineStyleRanges.length > 0,
  ) ||
  Object.values(entityMap).some(({ type }) => !isMention(type));

/** The styles and links of a paragraph, where they lie once its text has changed. */
function formAfter(paragraph: RawDraftBlock, content: RawDraftContent, text: string) {
  const after = stretchesAfter(paragraph.text, text);
  return {
    styles: paragraph.inlineStyleRanges.flatMap(({ offset, length, style }) =>
      after(offset, offset + length).map((range) => ({ ...range, style })),
    ),
    links: entityStretches(paragraph, content)
      .filter(({ entity }) => entity && !isMention(entity.type))
      .flatMap(({ start, end, key }) =>
        after(start, end).map((range) => ({
          ...range,
          key: /^\d+$/.test(key) ? Number(key) : key,
        })),
      ),
  };
}
