import { Fragment, type ReactNode, type Ref } from 'react';
import type { MentionQuery } from '#/core/rich-text/mentionQuery';
import type { MentionText } from '#/core/rich-text/mentionText';
import styles from './MentionTextField.module.css';

interface HighlightedTextProps {
  readonly value: MentionText;
  /** The word at the cursor, for which suggestions are shown. */
  readonly query: MentionQuery | undefined;
  /** The element that contains the word at the cursor. The suggestions are shown below it. */
  readonly wordRef: Ref<HTMLSpanElement>;
}

interface Highlight {
  readonly start: number;
  readonly end: number;
  readonly render: (text: string) => ReactNode;
}

/**
 * Renders the text with colored mentions. A text area with transparent text covers it exactly, so that all
 * keyboards and screen readers work. Each paragraph has its own element, so that typing doesn't affect the
 * layout of the others. The browser must not translate it, because it has to match the text area.
 */
export function HighlightedText({ value, query, wordRef }: HighlightedTextProps) {
  const highlights: Highlight[] = value.mentions.map(({ start, end, of }) => {
    const className = of.trigger === '#' ? styles.value : styles.person;
    return { start, end, render: (text) => <span className={className}>{text}</span> };
  });
  if (query) highlights.push({ ...query, render: (text) => <span ref={wordRef}>{text}</span> });
  highlights.sort((a, b) => a.start - b.start);

  let end = -1;
  return (
    <div className={styles.highlighted} aria-hidden="true" translate="no">
      {splitParagraphs(value.text).map((text, index) => {
        const start = end + 1;
        end = start + text.length;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: paragraphs are identified by their position
          <div key={index} className={styles.paragraph}>
            <HighlightedParts text={text} start={start} highlights={highlights} />
            {/* Gives an empty last line a height. */}
            {/(^|\n)$/.test(text) && <br />}
          </div>
        );
      })}
    </div>
  );
}

const MAX_PARAGRAPHS = 200;

/** Splits a text into paragraphs. In very long texts, each part contains several. */
function splitParagraphs(text: string): readonly string[] {
  const paragraphs = text.split('\n');
  const size = Math.ceil(paragraphs.length / MAX_PARAGRAPHS);
  if (size === 1) return paragraphs;
  return Array.from({ length: Math.ceil(paragraphs.length / size) }, (_, box) =>
    paragraphs.slice(box * size, (box + 1) * size).join('\n'),
  );
}

interface HighlightedPartsProps {
  readonly text: string;
  /** The position of this part in the whole text. */
  readonly start: number;
  readonly highlights: readonly Highlight[];
}

function HighlightedParts({ text, start, highlights }: HighlightedPartsProps) {
  const nestedHighlights = highlights.filter(
    (mark) => mark.start >= start && mark.end <= start + text.length,
  );
  let position = 0;
  return (
    <>
      {nestedHighlights.map((mark) => {
        const before = text.slice(position, mark.start - start);
        position = mark.end - start;
        return (
          <Fragment key={mark.start}>
            {before}
            {mark.render(text.slice(mark.start - start, position))}
          </Fragment>
        );
      })}
      {text.slice(position)}
    </>
  );
}
