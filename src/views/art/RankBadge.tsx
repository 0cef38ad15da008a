/*
 * Draws the marks for the first three places: a medal that shows the number and a crown that
 * doesn't. In both, the rank selects a CSS class for the whole drawing.
 */
import styles from './RankBadge.module.css';

/**
 * The values are class names in the CSS module, so they must be renamed in both places.
 */
const RANKS = { 1: 'gold', 2: 'silver', 3: 'bronze' } as const;

/**
 * Comes from the keys of the table, so callers must rule out other ranks before rendering.
 */
export type Rank = keyof typeof RANKS;

export function RankBadge({ rank }: { readonly rank: Rank }) {
  return (
    <svg
      className={styles[RANKS[rank]]}
      width="28"
      height="32"
      viewBox="0 0 28 32"
      aria-hidden="true"
    >
      <path
        className={styles.ribbon}
        d="M7 17 4 30l5-2.500L13 32l2-10Zm14 0 3 13-5-2.500L15 32l-2-10Z"
      />
      <circle className={styles.metal} cx="14" cy="12" r="11" />
      <circle className={styles.face} cx="14" cy="12" r="7.5" />
      <text className={styles.rank} x="14" y="16">
        {rank}
      </text>
    </svg>
  );
}

export function RankCrown({ rank }: { readonly rank: Rank }) {
  return (
    <svg
      className={styles[RANKS[rank]]}
      width="32"
      height="24"
      viewBox="0 0 32 24"
      aria-hidden="true"
    >
      <path className={styles.metal} d="m4 7 6.5 5L16 3l5.5 9L28 7l-2.5 13h-19L4 7Z" />
      <path className={styles.shine} d="M9 16.500h14" />
    </svg>
  );
}
