import { linesByDirection } from '#/core/format/linesByDirection';
import { DirectedLines } from '#/views/small/DirectedLines';
import styles from './Citation.module.css';

/** Begins only where a word does: a long one would otherwise be searched again from each letter. */
const hashtag = /((?<!\S)\S*#\S*)/;

/** The nominator's or approver's own words, their hashtags in the app's colour. */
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
      // biome-ignore lint/suspicious/noArrayIndexKey: the same word may stand there twice
      <span key={index} className={styles.hashtag}>
        {part}
      </span>
    ),
  );
