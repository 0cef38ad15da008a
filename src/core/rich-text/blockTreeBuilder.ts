import { LONGEST_POST, MAX_FOLDED_LINES } from '#/core/format/readable';
import { integer, isObject, list, map, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseBlock, isMention } from './baseBlock';
import { mentionIn, wordsIn } from './entityData';
import { entityStretches } from './entityStretches';
import type { RawDraftBlock, RawDraftContent } from './rawContent';
import { typedAddresses } from './typedAddresses';

/** One paragraph as it is drawn: a heading, a quote, an item of a list, or plain text. */
export class ParagraphBlock extends record('ParagraphBlock', {
  /** Such as "header-one"; an unknown type is drawn as plain text. */
  blockType: text(),
  depth: integer(),
  /** Of an item in an ordered list. */
  number: integer(),
  /** A blank line stands before it. */
  isApart: truth(),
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
const DEEPEST = 6;

/**
 * Styles and entities beyond this number are ignored. Each is laid over all the pieces that the others have
 * made, so their cost grows with the square.
 */
const MOST_MARKS = 500;

/** What is shown of a longer message once the reader asks for more: some eighty pages. */
const MAX_UNFOLDED_LENGTH = 20 * LONGEST_POST;

/** Turns the body of a post, as it is stored, into what is drawn. */
export class BlockTreeBuilder {
  /** The latest number on each level of the ordered lists. */
  #numbers: number[] = [];
  #isFolded = false;
  #lettersLeft: number;
  #linesLeft: number;
  #marksLeft = MOST_MARKS;
  #addressesLeft = MOST_MARKS;

  constructor(
    private readonly content: RawDraftContent,
    isUnfolded = false,
  ) {
    this.#lettersLeft = isUnfolded ? MAX_UNFOLDED_LENGTH : LONGEST_POST;
    this.#linesLeft = isUnfolded ? MAX_UNFOLDED_LENGTH : MAX_FOLDED_LINES;
  }

  build(): VisibleMessage {
    const paragraphs = this.#readParagraphs().map((paragraph, index) => {
      const depth = Math.min(Math.max(0, Math.trunc(paragraph.depth)), DEEPEST);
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
    const entities = entityStretches(paragraph, this.content).map(({ entity, ...stretch }) => ({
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
        (pieces, mark) => pieces.flatMap((piece) => piece.split(mark, mark)),
        [new BaseBlock({ text, end: text.length })],
      )
      .map((piece) => this.#withName(piece))
      .flatMap((piece) => this.#linked(piece));
  }

  /** A mention shows a name of its own. Where the post has no room for that, it stays the text that it is. */
  #withName(piece: BaseBlock): BaseBlock {
    const mention = piece.entityTypes.some(isMention) ? mentionIn(piece.data) : undefined;
    const name = mention && wordsIn(mention, 'name');
    const more = (name?.length ?? 0) - piece.segmentText.length;
    if (more > this.#lettersLeft) return piece.copyWith({ entityTypes: [] });
    this.#lettersLeft -= Math.max(0, more);
    return piece;
  }

  /** Addresses that stand in plain text are links as well. */
  #linked(piece: BaseBlock): readonly BaseBlock[] {
    if (this.#addressesLeft === 0 || piece.entityTypes.some(isLinkOrMention)) return [piece];
    const found = typedAddresses(piece.segmentText).slice(0, this.#addressesLeft);
    this.#addressesLeft -= found.length;
    return found.reduce<readonly BaseBlock[]>(
      (pieces, { start, end, address }) => {
        const place = { start: piece.start + start, end: piece.start + end };
        const mark = { entityType: 'address', data: { address } };
        return [...pieces.slice(0, -1), ...(pieces.at(-1)?.split(place, mark) ?? [])];
      },
      [piece],
    );
  }
}

const isLinkOrMention = (entityType: string) => entityType === 'LINK' || isMention(entityType);

export const isListItem = (type: string) =>
  type === 'ordered-list-item' || type === 'unordered-list-item';
