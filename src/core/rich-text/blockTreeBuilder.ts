import { MAX_FOLDED_LINES, MAX_POST_LENGTH } from '#/core/format/truncate';
import { boolean, integer, isObject, list, map, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseBlock, isMention } from './baseBlock';
import { getMention, getShortText } from './entityData';
import { findEntityRanges } from './findEntityRanges';
import { findUrls } from './findUrls';
import type { RawDraftBlock, RawDraftContent } from './rawContent';

export class ParagraphBlock extends record('ParagraphBlock', {
  /** The type, such as "header-one". Unknown types are rendered as plain text. */
  blockType: string(),
  depth: integer(),
  /** The number of an item in an ordered list. */
  number: integer(),
  /** Whether there is a blank line above the paragraph. */
  isApart: boolean(),
  data: map(),
  children: list(BaseBlock),
}) {}

export interface VisibleMessage {
  readonly paragraphs: readonly ParagraphBlock[];
  readonly isFolded: boolean;
}

/** Deeper list levels are rendered like this one, because there is no space for more. */
const MAX_LIST_DEPTH = 6;

/**
 * Further styles and entities are ignored. Each one can split the parts of all others, so the cost
 * grows quadratically.
 */
const MAX_MARKS = 500;

/** The maximum length of a message that the reader has expanded, about 80 pages. */
const MAX_UNFOLDED_LENGTH = 20 * MAX_POST_LENGTH;

/** Converts the stored body of a post into paragraphs that can be rendered. */
export class BlockTreeBuilder {
  /** The last number on each level of the ordered lists. */
  #numbers: number[] = [];
  #isFolded = false;
  #charactersLeft: number;
  #linesLeft: number;
  #marksLeft = MAX_MARKS;
  #urlsLeft = MAX_MARKS;

  constructor(
    private readonly content: RawDraftContent,
    isUnfolded = false,
  ) {
    this.#charactersLeft = isUnfolded ? MAX_UNFOLDED_LENGTH : MAX_POST_LENGTH;
    this.#linesLeft = isUnfolded ? MAX_UNFOLDED_LENGTH : MAX_FOLDED_LINES;
  }

  build(): VisibleMessage {
    const paragraphs = this.#readParagraphs().map((paragraph, index) => {
      const depth = Math.min(Math.max(0, Math.trunc(paragraph.depth)), MAX_LIST_DEPTH);
      return new ParagraphBlock({
        blockType: paragraph.type,
        depth,
        number: this.#numberOf(paragraph, depth),
        isApart: this.#isApart(index),
        data: isObject(paragraph.data) ? paragraph.data : {},
        children: this.#splitParagraph(paragraph),
      });
    });
    return { paragraphs, isFolded: this.#isFolded };
  }

  /** Returns the paragraphs, cut off at the maximum length. */
  #readParagraphs(): readonly RawDraftBlock[] {
    const { blocks } = this.content;
    const end = blocks.findIndex(({ text }) => !this.#reserveSpaceFor(text));
    const lastBlock = blocks[end];
    if (!lastBlock) return blocks;
    const lines = lastBlock.text.split('\n', this.#linesLeft).join('\n');
    const text = lines.slice(0, this.#charactersLeft);
    this.#charactersLeft = 0;
    this.#isFolded = true;
    return addEllipsis([...blocks.slice(0, end), lastBlock.copyWith({ text })]);
  }

  #reserveSpaceFor(text: string): boolean {
    const lines = text.split('\n', this.#linesLeft + 1).length;
    if (text.length > this.#charactersLeft || lines > this.#linesLeft) return false;
    this.#charactersLeft -= text.length;
    this.#linesLeft -= lines;
    return true;
  }

  #numberOf({ type }: RawDraftBlock, depth: number): number {
    if (type === 'unordered-list-item') this.#numbers = [];
    if (type !== 'ordered-list-item') return 0;
    const number = (this.#numbers[depth] ?? 0) + 1;
    this.#numbers = this.#numbers.slice(0, depth);
    this.#numbers[depth] = number;
    return number;
  }

  /**
   * Whether to show a blank line above a paragraph. An empty paragraph replaces the blank line
   * after the first paragraph. Further down, both are shown.
   */
  #isApart(index: number): boolean {
    const { blocks } = this.content;
    const [above, paragraph] = [blocks[index - 1], blocks[index]];
    if (!above || !paragraph) return false;
    if (above.type !== paragraph.type || isListItem(above.type)) return true;
    if (above.text !== '') return paragraph.text !== '';
    return paragraph.text === '' || (index > 2 && blocks[index - 2]?.text !== '');
  }

  /**
   * Apply entities before styles. A link then stays a link, even if a style covers only a part of
   * it.
   */
  #splitParagraph(paragraph: RawDraftBlock): readonly BaseBlock[] {
    const { text, inlineStyleRanges } = paragraph;
    const entities = findEntityRanges(paragraph, this.content).map(({ entity, ...range }) => ({
      ...range,
      entityType: entity?.type,
      data: entity?.data,
    }));
    const styles = inlineStyleRanges.map(({ offset, length, style }) => ({
      start: Math.trunc(offset),
      end: Math.trunc(offset + length),
      style,
    }));
    const marks = [...entities, ...styles].slice(0, this.#marksLeft);
    this.#marksLeft -= marks.length;
    return marks
      .reduce<readonly BaseBlock[]>(
        (blocks, mark) => blocks.flatMap((block) => block.split(mark, mark)),
        [new BaseBlock({ text, end: text.length })],
      )
      .map((block) => this.#limitMentionName(block))
      .flatMap((block) => this.#linkUrls(block));
  }

  /**
   * Mentions show a name that can be longer than their text. If the post would exceed its maximum
   * length, the mention becomes plain text.
   */
  #limitMentionName(block: BaseBlock): BaseBlock {
    const mention = block.entityTypes.some(isMention) ? getMention(block.data) : undefined;
    const name = mention && getShortText(mention, 'name');
    const hiddenLength = (name?.length ?? 0) - block.segmentText.length;
    if (hiddenLength > this.#charactersLeft) return block.copyWith({ entityTypes: [] });
    this.#charactersLeft -= Math.max(0, hiddenLength);
    return block;
  }

  #linkUrls(block: BaseBlock): readonly BaseBlock[] {
    if (this.#urlsLeft === 0 || block.entityTypes.some(isLinkOrMention)) return [block];
    const urls = findUrls(block.segmentText).slice(0, this.#urlsLeft);
    this.#urlsLeft -= urls.length;
    return urls.reduce<readonly BaseBlock[]>(
      (blocks, { start, end, url }) => {
        const range = { start: block.start + start, end: block.start + end };
        const mark = { entityType: 'bareUrl', data: { url } };
        return [...blocks.slice(0, -1), ...(blocks.at(-1)?.split(range, mark) ?? [])];
      },
      [block],
    );
  }
}

/** Adds "…" to the last paragraph with text, and removes the empty ones after it. */
function addEllipsis(blocks: readonly RawDraftBlock[]): readonly RawDraftBlock[] {
  const lastIndex = Math.max(
    0,
    blocks.findLastIndex(({ text }) => text.trim()),
  );
  return blocks
    .slice(0, lastIndex + 1)
    .map((block, index) =>
      index < lastIndex ? block : block.copyWith({ text: `${block.text.trimEnd()}…` }),
    );
}

const isLinkOrMention = (entityType: string) => entityType === 'LINK' || isMention(entityType);

export const isListItem = (type: string) =>
  type === 'ordered-list-item' || type === 'unordered-list-item';
