/*
 * Draws a head and shoulders on a disc. The lower edge of the figure has the disc's own radius of
 * 20, so it ends flush with the rim.
 */
import styles from './placeholders.module.css';

/** The default avatar. Fills its container. */
export function PersonPlaceholder() {
  return (
    <svg className={styles.person} viewBox="0 0 40 40" aria-hidden="true">
      <circle className={styles.back} cx="20" cy="20" r="20" />
      <path
        className={styles.figure}
        d="M20 9.500a6.5 6.5 0 1 1 0 13 6.5 6.5 0 0 1 0-13ZM7.5 35.600C8.8 29 13.7 25.5 20 25.500s11.2 3.5 12.5 10.100A20 20 0 0 1 20 40a20 20 0 0 1-12.5-4.400Z"
      />
    </svg>
  );
}
