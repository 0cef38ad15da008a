import { AppLogger } from '#/core/logging/appLogger';
import { isObject } from '#/core/records/fields';
import { RawDraftBlock, RawDraftContent } from './rawContent';

/**
 * Parses a stored message. If it is damaged, or older than the rich text format, only its text is
 * returned.
 */
export function parseRawContent(message: string): RawDraftContent {
  const json = message.length > MAX_STORED_LENGTH ? ELLIPSIS : parse(message);
  if (!isObject(json)) return createRawContent([typeof json === 'string' ? json : message]);
  try {
    const { blocks, entityMap } = json;
    return RawDraftContent.fromJson({
      blocks: limitBlocks(blocks),
      entityMap: limitEntities(entityMap),
    });
  } catch (error) {
    AppLogger.error('A message is damaged', { name: 'RichText', error });
    return createRawContent(
      Array.isArray(json.blocks) ? json.blocks.slice(0, MAX_PARAGRAPHS).flatMap(getBlockText) : [],
    );
  }
}

/**
 * Returns the paragraphs of a very long message that `parseRawContent` replaces with an ellipsis.
 */
export const hiddenParagraphs = (message: string, storedBlocks: readonly unknown[]) =>
  storedBlocks.slice(message.length > MAX_STORED_LENGTH ? 0 : MAX_PARAGRAPHS);

export const ELLIPSIS = '…';

/**
 * The maximum length of a stored message, including its styles and entities. Even 20 pages of text
 * are shorter.
 */
const MAX_STORED_LENGTH = 5_000_000;

/** Messages are cut off after this number of paragraphs, and keep only this number of entities. */
const MAX_PARAGRAPHS = 2_000;

const limitBlocks = (blocks: unknown) =>
  Array.isArray(blocks) && blocks.length > MAX_PARAGRAPHS
    ? [...blocks.slice(0, MAX_PARAGRAPHS), { text: ELLIPSIS }]
    : blocks;

const limitEntities = (entities: unknown) =>
  isObject(entities)
    ? Object.fromEntries(Object.entries(entities).slice(0, MAX_PARAGRAPHS))
    : entities;

function createRawContent(texts: readonly string[]): RawDraftContent {
  const blocks = texts.map((text) => new RawDraftBlock({ text, type: 'unstyled' }));
  return new RawDraftContent({ blocks, entityMap: {} });
}

/** Parses JSON. Other text is returned unchanged, but truncated JSON counts as an empty message. */
function parse(message: string): unknown {
  try {
    return JSON.parse(message);
  } catch {
    return /^\s*\{\s*"/.test(message) ? {} : message;
  }
}

const getBlockText = (block: unknown) =>
  isObject(block) && typeof block.text === 'string' ? [block.text] : [];
