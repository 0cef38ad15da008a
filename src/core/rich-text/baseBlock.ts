import { integer, list, map, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

interface TextRange {
  readonly start: number;
  readonly end: number;
}

/** A style, or an entity with its data, for a part of a paragraph. */
interface InlineMark {
  readonly style?: string;
  readonly entityType?: string;
  readonly data?: Readonly<Record<string, unknown>>;
}

/** A part of a paragraph that has the same formatting throughout. */
export class BaseBlock extends record('BaseBlock', {
  start: integer(),
  end: integer(),
  /** The text of the whole paragraph. */
  text: string(),
  /** Style names such as "BOLD", and colors. */
  inlineStyles: list(string()),
  entityTypes: list(string()),
  data: map(),
}) {
  get segmentText(): string {
    return this.text.slice(this.start, this.end);
  }

  /** Splits this part at the range, and adds the mark to the piece inside. */
  split(range: TextRange, mark: InlineMark): readonly BaseBlock[] {
    const start = Math.max(this.start, characterBoundary(this.text, range.start));
    const end = Math.min(this.end, characterBoundary(this.text, range.end));
    if (start >= end) return [this];
    // Don't split a mention. Each piece would show the whole name.
    if (this.entityTypes.some(isMention)) return [this.#with(mark)];
    return [
      this.copyWith({ end: start }),
      this.copyWith({ start, end }).#with(mark),
      this.copyWith({ start: end }),
    ].filter((block) => block.start < block.end);
  }

  #with({ style, entityType, data }: InlineMark): this {
    return this.copyWith({
      inlineStyles: style === undefined ? this.inlineStyles : [...this.inlineStyles, style],
      entityTypes: entityType === undefined ? this.entityTypes : [...this.entityTypes, entityType],
      data: { ...this.data, ...data },
    });
  }
}

/** Mentions of colleagues have the type "mention", and core values "#mention". */
export const isMention = (entityType: string) => /^#?mention$/.test(entityType);

/** Moves a position that would split a surrogate pair, such as an emoji. */
function characterBoundary(text: string, position: number): number {
  return (text.codePointAt(position - 1) ?? 0) > 0xffff ? position + 1 : position;
}
