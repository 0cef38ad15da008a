import { equals } from '#/core/records/equality';
import { isObject } from '#/core/records/fields';
import { isMention } from './baseBlock';
import { isListItem } from './blockTreeBuilder';
import { findEntityRanges } from './findEntityRanges';
import { joinLines, splitLines } from './lines';
import { matchParagraphs, type ParagraphMatch } from './matchParagraphs';
import type { MentionText } from './mentionText';
import { ELLIPSIS, hiddenParagraphs, parseRawContent } from './parseRawContent';
import type { RawDraftBlock, RawDraftContent } from './rawContent';
import { toEditableParagraph, toEditableText } from './toEditableText';
import { trackTextRanges } from './trackTextRanges';
import { writeRichText } from './writeRichText';

/**
 * The document of an edited message. What is written on the website has headings, lists, styles and named
 * links, of which the field shows only the words: all of this stays, also in a paragraph whose words have
 * changed. Nothing for a message without any: the text alone says all there is to it then.
 */
export function applyTextEdit(
  message: string,
  after: MentionText,
  groupId: string,
): object | undefined {
  const body = parseBody(message);
  if (!body) return undefined;
  const storedText = toEditableText(message);
  if (after.text === storedText.text && equals(after.mentions, storedText.mentions)) return body;
  const content = parseRawContent(message);
  const stored = body.blocks;
  if (!Array.isArray(stored) || !isObject(body.entityMap)) return undefined;
  const hidden = hiddenParagraphs(message, stored);
  const isCut = hidden.length > 0;
  const shown = isCut ? content.blocks.slice(0, -1) : content.blocks;
  if (shown.length + hidden.length !== stored.length) return undefined;
  if (!isCut && !hasFormatting(content)) return undefined;

  const entityMap: Record<string, unknown> = { ...body.entityMap };
  const keys = Object.keys(entityMap).map(Number).filter(Number.isInteger);
  let nextKey = Math.max(-1, ...keys) + 1;
  const before = shown.map((block) => splitLines(toEditableParagraph(block, content)));
  const matches =
    before.length === 1
      ? [{ words: after, from: 0 }]
      : matchParagraphs(before, isCut ? withoutEllipsis(splitLines(after)) : splitLines(after));
  const edited = matches.map(({ words, from = -1 }, at) => {
    const [paragraph, lines] = [content.blocks[from], before[from]];
    if (lines && equals(joinLines(lines), words)) return stored[from];
    const output = writeRichText(words, groupId);
    const [block] = output.blocks;
    const mentions = block.entityRanges.map((range) => {
      const key = nextKey++;
      entityMap[key] = output.entityMap[range.key];
      return { ...range, key };
    });
    if (!paragraph) return { ...block, ...listAround(at, matches, shown), entityRanges: mentions };
    const { styles, links } = remainingFormatting(paragraph, content, block.text);
    const entityRanges = [...links, ...mentions].sort((a, b) => a.offset - b.offset);
    return { ...stored[from], text: block.text, inlineStyleRanges: styles, entityRanges };
  });
  const blocks = [...edited, ...hidden];
  return { ...body, blocks, entityMap: usedEntities(blocks, entityMap) };
}

/** The form of a new line between two items of a list. The field doesn't show that it stands in one. */
function listAround(
  at: number,
  matches: readonly ParagraphMatch[],
  stored: readonly RawDraftBlock[],
) {
  const isNew = (pair?: ParagraphMatch) => pair?.from === undefined && pair?.words.text;
  let [above, below] = [at, at];
  while (isNew(matches[above])) above--;
  while (isNew(matches[below])) below++;
  const [item, next] = [above, below].map((index) => stored[matches[index]?.from ?? -1]);
  if (!item || item.type !== next?.type || !isListItem(item.type)) return {};
  return { type: item.type, depth: item.depth };
}

/** In the field, the last line stands for the hidden paragraphs. */
const withoutEllipsis = (lines: readonly MentionText[]) =>
  lines.at(-1)?.text === ELLIPSIS ? lines.slice(0, -1) : lines;

/** Who was mentioned only in words that are gone isn't told of them any more. */
function usedEntities(blocks: readonly unknown[], entityMap: Readonly<Record<string, unknown>>) {
  const ranges = blocks.flatMap((block) => (isObject(block) ? block.entityRanges : []));
  const keys = new Set(ranges.map((range) => isObject(range) && String(range.key)));
  return Object.fromEntries(Object.entries(entityMap).filter(([key]) => keys.has(key)));
}

function parseBody(message: string): Readonly<Record<string, unknown>> | undefined {
  try {
    const body: unknown = JSON.parse(message);
    return isObject(body) ? body : undefined;
  } catch {
    return undefined;
  }
}

/** More than the app itself writes: one plain paragraph that may name people. */
const hasFormatting = ({ blocks, entityMap }: RawDraftContent) =>
  blocks.length > 1 ||
  blocks.some(
    ({ type, inlineStyleRanges }) => type !== 'unstyled' || inlineStyleRanges.length > 0,
  ) ||
  Object.values(entityMap).some(({ type }) => !isMention(type));

/** The styles and links of a paragraph, where they lie once its text has changed. */
function remainingFormatting(paragraph: RawDraftBlock, content: RawDraftContent, text: string) {
  const after = trackTextRanges(paragraph.text, text);
  return {
    styles: paragraph.inlineStyleRanges.flatMap(({ offset, length, style }) =>
      after(offset, offset + length).map((range) => ({ ...range, style })),
    ),
    links: findEntityRanges(paragraph, content)
      .filter(({ entity }) => entity && !isMention(entity.type))
      .flatMap(({ start, end, key }) =>
        after(start, end).map((range) => ({
          ...range,
          key: /^\d+$/.test(key) ? Number(key) : key,
        })),
      ),
  };
}
