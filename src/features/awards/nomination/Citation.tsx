import { linesByDirection } from '#/core/format/linesByDirection';
import { DirectedLines } from '#/views/small/DirectedLines';
import styles from './Citation.module.css';

/**
 * Matches only at the start of a word. Otherwise, the search would take quadratic time in long
 * words.
 */
const hashtag = /((?<!\S)\S*#\S*)/;

/** A comment of a nominator or approver, with highlighted hashtags. */
export const Citation = ({ message }: { readonly message: string }) => (
  <p className={styles.citation} dir="auto">
    <DirectedLines lines={linesByDirection(message).map(withHashtags)} />
  </p>
);

const withHashtags = (line: string) =>
  line.split(hashtag).map((part, index) =>
    index % 2 === 0 ? (
      part
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: a word may occur twice
      <span key={index} className={styles.hashtag}>
        {part}
      </span>
    ),
  );
