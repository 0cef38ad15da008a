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
 * Returns an edited message as a document. Posts from the website can have headings, lists, styles
 * and named links, which the app's text field doesn't show. They are preserved, even in edited
 * paragraphs. Returns `undefined` if the message has no such formatting. Its text can then be saved
 * as it is.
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
  const storedBlocks = body.blocks;
  if (!Array.isArray(storedBlocks) || !isObject(body.entityMap)) return undefined;
  const hiddenBlocks = hiddenParagraphs(message, storedBlocks);
  const isTruncated = hiddenBlocks.length > 0;
  const visibleBlocks = isTruncated ? content.blocks.slice(0, -1) : content.blocks;
  if (visibleBlocks.length + hiddenBlocks.length !== storedBlocks.length) return undefined;
  if (!isTruncated && !hasFormatting(content)) return undefined;

  const entityMap: Record<string, unknown> = { ...body.entityMap };
  const keys = Object.keys(entityMap).map(Number).filter(Number.isInteger);
  let nextKey = Math.max(-1, ...keys) + 1;
  const before = visibleBlocks.map((block) => splitLines(toEditableParagraph(block, content)));
  const matches =
    before.length === 1
      ? [{ newText: after, oldIndex: 0 }]
      : matchParagraphs(
          before,
          isTruncated ? withoutEllipsis(splitLines(after)) : splitLines(after),
        );
  const editedBlocks = matches.map(({ newText, oldIndex = -1 }, index) => {
    const [paragraph, lines] = [content.blocks[oldIndex], before[oldIndex]];
    if (lines && equals(joinLines(lines), newText)) return storedBlocks[oldIndex];
    const output = writeRichText(newText, groupId);
    const [block] = output.blocks;
    const mentions = block.entityRanges.map((range) => {
      const key = nextKey++;
      entityMap[key] = output.entityMap[range.key];
      return { ...range, key };
    });
    if (!paragraph)
      return {
        ...block,
        ...surroundingList(index, matches, visibleBlocks),
        entityRanges: mentions,
      };
    const { styles, links } = remainingFormatting(paragraph, content, block.text);
    const entityRanges = [...links, ...mentions].sort((a, b) => a.offset - b.offset);
    return { ...storedBlocks[oldIndex], text: block.text, inlineStyleRanges: styles, entityRanges };
  });
  const blocks = [...editedBlocks, ...hiddenBlocks];
  return { ...body, blocks, entityMap: usedEntities(blocks, entityMap) };
}

/**
 * Returns the list type for a new line between two list items, because the text field doesn't show
 * lists.
 */
function surroundingList(
  index: number,
  matches: readonly ParagraphMatch[],
  storedBlocks: readonly RawDraftBlock[],
) {
  const isNew = (pair?: ParagraphMatch) => pair?.oldIndex === undefined && pair?.newText.text;
  let [above, below] = [index, index];
  while (isNew(matches[above])) above--;
  while (isNew(matches[below])) below++;
  const [item, next] = [above, below].map((index) => storedBlocks[matches[index]?.oldIndex ?? -1]);
  if (!item || item.type !== next?.type || !isListItem(item.type)) return {};
  return { type: item.type, depth: item.depth };
}

/** Removes the last line if it only stands for hidden paragraphs. */
const withoutEllipsis = (lines: readonly MentionText[]) =>
  lines.at(-1)?.text === ELLIPSIS ? lines.slice(0, -1) : lines;

/**
 * Removes the entities that no paragraph uses any more. Otherwise, people would be notified
 * although their mention was deleted.
 */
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

/**
 * Whether a message has more formatting than those from the app, which have one plain paragraph
 * with mentions.
 */
const hasFormatting = ({ blocks, entityMap }: RawDraftContent) =>
  blocks.length > 1 ||
  blocks.some(
    ({ type, inlineStyleRanges }) => type !== 'unstyled' || inlineStyleRanges.length > 0,
  ) ||
  Object.values(entityMap).some(({ type }) => !isMention(type));

/** Returns the styles and links of a paragraph, at their positions in the edited text. */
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
