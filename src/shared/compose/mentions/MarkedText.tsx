import { Fragment, type ReactNode, type Ref } from 'react';
import type { MentionText } from '#/core/rich-text/mentionText';
import type { TypedWord } from '#/core/rich-text/typedWord';
import styles from './MentionTextField.module.css';

interface MarkedTextProps {
  readonly value: MentionText;
  /** The word being typed to find a colleague or a core value. */
  readonly word: TypedWord | undefined;
  /** Where that word stands on the screen. */
  readonly wordRef: Ref<HTMLSpanElement>;
}

interface Mark {
  readonly start: number;
  readonly end: number;
  readonly draw: (text: string) => ReactNode;
}

/**
 * The text as the user sees it, mentions in their colour. The field itself lies over it, letter on letter,
 * and shows no text of its own: a plain field is what every keyboard and screen reader can handle. Each
 * paragraph has a box, so that a letter more moves no other one in a long text. A browser that translates
 * the page must leave it alone, or the user would read other words than those in the field.
 */
export function MarkedText({ value, word, wordRef }: MarkedTextProps) {
  const marks: Mark[] = value.mentions.map(({ start, end, of }) => {
    const className = of.trigger === '#' ? styles.value : styles.person;
    return { start, end, draw: (text) => <span className={className}>{text}</span> };
  });
  if (word) marks.push({ ...word, draw: (text) => <span ref={wordRef}>{text}</span> });
  marks.sort((one, other) => one.start - other.start);

  let end = -1;
  return (
    <div className={styles.marked} aria-hidden="true" translate="no">
      {boxesOf(value.text).map((text, place) => {
        const start = end + 1;
        end = start + text.length;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is known by its place
          <div key={place} className={styles.paragraph}>
            <Marked text={text} start={start} marks={marks} />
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

interface MarkedProps {
  readonly text: string;
  /** Where it begins in the whole text. */
  readonly start: number;
  readonly marks: readonly Mark[];
}

function Marked({ text, start, marks }: MarkedProps) {
  const own = marks.filter((mark) => mark.start >= start && mark.end <= start + text.length);
  let done = 0;
  return (
    <>
      {own.map((mark) => {
        const before = text.slice(done, mark.start - start);
        done = mark.end - start;
        return (
          <Fragment key={mark.start}>
            {before}
            {mark.draw(text.slice(mark.start - start, done))}
          </Fragment>
        );
      })}
      {text.slice(done)}
    </>
  );
}
