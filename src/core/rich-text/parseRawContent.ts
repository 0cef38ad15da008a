import { AppLogger } from '#/core/logging/appLogger';
import { isObject } from '#/core/records/fields';
import { RawDraftBlock, RawDraftContent } from './rawContent';

/** Reads a stored message. One that is damaged, or older than rich text, still gives what text it has. */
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

/** The paragraphs of a very long message that `parseRawContent` replaces by an ellipsis. */
export const hiddenParagraphs = (message: string, stored: readonly unknown[]) =>
  stored.slice(message.length > MAX_STORED_LENGTH ? 0 : MAX_PARAGRAPHS);

export const ELLIPSIS = '…';

/** With its styles and entities. Twenty pages of text don't take as much as this. */
const MAX_STORED_LENGTH = 5_000_000;

/** Longer messages are cut there, and have no more entities either. */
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

/**
 * A message that isn't JSON is plain text, unless it looks like a document that was cut off: that shows
 * nothing.
 */
function parse(message: string): unknown {
  try {
    return JSON.parse(message);
  } catch {
    return /^\s*\{\s*"/.test(message) ? {} : message;
  }
}

const getBlockText = (block: unknown) =>
  isObject(block) && typeof block.text === 'string' ? [block.text] : [];
