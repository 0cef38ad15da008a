import styles from './Citation.module.css';

/** What somebody has written, its hashtags in the app's colour. */
export const Citation = ({ message }: { readonly message: string }) => (
  <p className={styles.citation} dir="auto">
    {message.split(/(\S*#\S*)/).map((piece, place) =>
      place % 2 === 0 ? (
        piece
      ) : (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same word may stand there twice
        <span key={place} className={styles.hashtag}>
          {piece}
        </span>
      ),
    )}
  </p>
);
