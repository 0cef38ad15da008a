import { integer, list, map, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

interface TextRange {
  readonly start: number;
  readonly end: number;
}

/** What lies over a part of a paragraph: a style, or an entity with its data. */
interface InlineMark {
  readonly style?: string;
  readonly entityType?: string;
  readonly data?: Readonly<Record<string, unknown>>;
}

/** A stretch of a paragraph that is drawn alike from its first letter to its last. */
export class BaseBlock extends record('BaseBlock', {
  start: integer(),
  end: integer(),
  /** The whole paragraph's. */
  text: string(),
  /** Names such as "BOLD", and colours. */
  inlineStyles: list(string()),
  entityTypes: list(string()),
  data: map(),
}) {
  get segmentText(): string {
    return this.text.slice(this.start, this.end);
  }

  /** The same stretch in pieces, of which the one inside the range bears the mark. */
  split(range: TextRange, mark: InlineMark): readonly BaseBlock[] {
    const start = Math.max(this.start, characterBoundary(this.text, range.start));
    const end = Math.min(this.end, characterBoundary(this.text, range.end));
    if (start >= end) return [this];
    // A mention shows a name of its own; cut in two it would show that twice.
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

/** Colleagues are "mention", core values "#mention". */
export const isMention = (entityType: string) => /^#?mention$/.test(entityType);

/** Many emoji take two places in a text; a cut between them would leave two broken signs. */
function characterBoundary(text: string, position: number): number {
  return (text.codePointAt(position - 1) ?? 0) > 0xffff ? position + 1 : position;
}
