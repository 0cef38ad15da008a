import { MAX_FOLDED_LINES, MAX_POST_LENGTH } from '#/core/format/truncate';
import { boolean, integer, isObject, list, map, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseBlock, isMention } from './baseBlock';
import { getMention, getShortText } from './entityData';
import { findEntityRanges } from './findEntityRanges';
import { findUrls } from './findUrls';
import type { RawDraftBlock, RawDraftContent } from './rawContent';

/** One paragraph as it is drawn: a heading, a quote, an item of a list, or plain text. */
export class ParagraphBlock extends record('ParagraphBlock', {
  /** Such as "header-one"; an unknown type is drawn as plain text. */
  blockType: string(),
  depth: integer(),
  /** Of an item in an ordered list. */
  number: integer(),
  /** A blank line stands before it. */
  isApart: boolean(),
  data: map(),
  children: list(BaseBlock),
}) {}

/** What is shown of a message. */
export interface VisibleMessage {
  readonly paragraphs: readonly ParagraphBlock[];
  /** Whether the message is longer. */
  readonly isFolded: boolean;
}

/** Deeper levels of a list are drawn at this one: there is no room for more. */
const MAX_LIST_DEPTH = 6;

/**
 * Styles and entities beyond this number are ignored. Each is laid over all the pieces that the others have
 * made, so their cost grows with the square.
 */
const MAX_MARKS = 500;

/** What is shown of a longer message once the reader asks for more: some eighty pages. */
const MAX_UNFOLDED_LENGTH = 20 * MAX_POST_LENGTH;

/** Turns the body of a post, as it is stored, into what is drawn. */
export class BlockTreeBuilder {
  /** The latest number on each level of the ordered lists. */
  #numbers: number[] = [];
  #isFolded = false;
  #lettersLeft: number;
  #linesLeft: number;
  #marksLeft = MAX_MARKS;
  #addressesLeft = MAX_MARKS;

  constructor(
    private readonly content: RawDraftContent,
    isUnfolded = false,
  ) {
    this.#lettersLeft = isUnfolded ? MAX_UNFOLDED_LENGTH : MAX_POST_LENGTH;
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
        children: this.#pieces(paragraph),
      });
    });
    return { paragraphs, isFolded: this.#isFolded };
  }

  /** A longer message ends where there is no room left. */
  #readParagraphs(): readonly RawDraftBlock[] {
    const { blocks } = this.content;
    const end = blocks.findIndex(({ text }) => !this.#takeRoomFor(text));
    const last = blocks[end];
    if (!last) return blocks;
    const lines = last.text.split('\n', this.#linesLeft).join('\n');
    const text = `${lines.slice(0, this.#lettersLeft).trimEnd()}…`;
    this.#lettersLeft = 0;
    this.#isFolded = true;
    return [...blocks.slice(0, end), last.copyWith({ text })];
  }

  #takeRoomFor(text: string): boolean {
    const lines = text.split('\n', this.#linesLeft + 1).length;
    if (text.length > this.#lettersLeft || lines > this.#linesLeft) return false;
    this.#lettersLeft -= text.length;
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
   * A blank line between two paragraphs, unless the writer has left an empty one there. Below the first
   * paragraph that makes the space wider.
   */
  #isApart(index: number): boolean {
    const { blocks } = this.content;
    const [above, paragraph] = [blocks[index - 1], blocks[index]];
    if (!above || !paragraph) return false;
    if (above.type !== paragraph.type || isListItem(above.type)) return true;
    if (above.text !== '') return paragraph.text !== '';
    return paragraph.text === '' || (index > 2 && blocks[index - 2]?.text !== '');
  }

  /** Entities first: a style that lies over part of a link leaves it a link. */
  #pieces(paragraph: RawDraftBlock): readonly BaseBlock[] {
    const { text, inlineStyleRanges } = paragraph;
    const entities = findEntityRanges(paragraph, this.content).map(({ entity, ...stretch }) => ({
      ...stretch,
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
      .map((block) => this.#withName(block))
      .flatMap((block) => this.#linked(block));
  }

  /** A mention shows a name of its own. Where the post has no room for that, it stays the text that it is. */
  #withName(block: BaseBlock): BaseBlock {
    const mention = block.entityTypes.some(isMention) ? getMention(block.data) : undefined;
    const name = mention && getShortText(mention, 'name');
    const more = (name?.length ?? 0) - block.segmentText.length;
    if (more > this.#lettersLeft) return block.copyWith({ entityTypes: [] });
    this.#lettersLeft -= Math.max(0, more);
    return block;
  }

  /** Addresses that stand in plain text are links as well. */
  #linked(block: BaseBlock): readonly BaseBlock[] {
    if (this.#addressesLeft === 0 || block.entityTypes.some(isLinkOrMention)) return [block];
    const urls = findUrls(block.segmentText).slice(0, this.#addressesLeft);
    this.#addressesLeft -= urls.length;
    return urls.reduce<readonly BaseBlock[]>(
      (blocks, { start, end, url: address }) => {
        const place = { start: block.start + start, end: block.start + end };
        const mark = { entityType: 'address', data: { address } };
        return [...blocks.slice(0, -1), ...(blocks.at(-1)?.split(place, mark) ?? [])];
      },
      [block],
    );
  }
}

const isLinkOrMention = (entityType: string) => entityType === 'LINK' || isMention(entityType);

export const isListItem = (type: string) =>
  type === 'ordered-list-item' || type === 'unordered-list-item';
