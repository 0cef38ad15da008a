import { Fragment, type ReactNode, type Ref } from 'react';
import type { MentionQuery } from '#/core/rich-text/mentionQuery';
import type { MentionText } from '#/core/rich-text/mentionText';
import styles from './MentionTextField.module.css';

interface HighlightedTextProps {
  readonly value: MentionText;
  /** The word being typed to find a colleague or a core value. */
  readonly query: MentionQuery | undefined;
  /** Where that word stands on the screen. */
  readonly wordRef: Ref<HTMLSpanElement>;
}

interface Highlight {
  readonly start: number;
  readonly end: number;
  readonly render: (text: string) => ReactNode;
}

/**
 * The text as the user sees it, mentions in their colour. The field itself lies over it, letter on letter,
 * and shows no text of its own: a plain field is what every keyboard and screen reader can handle. Each
 * paragraph has a box, so that a letter more moves no other one in a long text. A browser that translates
 * the page must leave it alone, or the user would read other words than those in the field.
 */
export function HighlightedText({ value, query, wordRef }: HighlightedTextProps) {
  const marks: Highlight[] = value.mentions.map(({ start, end, of }) => {
    const className = of.trigger === '#' ? styles.value : styles.person;
    return { start, end, render: (text) => <span className={className}>{text}</span> };
  });
  if (query) marks.push({ ...query, render: (text) => <span ref={wordRef}>{text}</span> });
  marks.sort((a, b) => a.start - b.start);

  let end = -1;
  return (
    <div className={styles.marked} aria-hidden="true" translate="no">
      {boxesOf(value.text).map((text, index) => {
        const start = end + 1;
        end = start + text.length;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is known by its place
          <div key={index} className={styles.paragraph}>
            <HighlightedParts text={text} start={start} highlights={marks} />
            {/* Without it, an empty last line has no height. */}
            {/(^|\n)$/.test(text) && <br />}
          </div>
        );
      })}
    </div>
  );
}

const MAX_BOXES = 200;

/** Splits a text into its paragraphs. In a text with thousands of them, each box holds several. */
function boxesOf(text: string): readonly string[] {
  const paragraphs = text.split('\n');
  const size = Math.ceil(paragraphs.length / MAX_BOXES);
  if (size === 1) return paragraphs;
  return Array.from({ length: Math.ceil(paragraphs.length / size) }, (_, box) =>
    paragraphs.slice(box * size, (box + 1) * size).join('\n'),
  );
}

interface HighlightedPartsProps {
  readonly text: string;
  /** Where it begins in the whole text. */
  readonly start: number;
  readonly highlights: readonly Highlight[];
}

function HighlightedParts({ text, start, highlights }: HighlightedPartsProps) {
  const nestedHighlights = highlights.filter(
    (mark) => mark.start >= start && mark.end <= start + text.length,
  );
  let done = 0;
  return (
    <>
      {nestedHighlights.map((mark) => {
        const before = text.slice(done, mark.start - start);
        done = mark.end - start;
        return (
          <Fragment key={mark.start}>
            {before}
            {mark.render(text.slice(mark.start - start, done))}
          </Fragment>
        );
      })}
      {text.slice(done)}
    </>
  );
}
