/*
 * Fills the grid with ten identical, empty cards under a shimmer effect, to hold the place of the
 * groups while they load.
 */
import { ShimmerPlaceholder } from '#/views/loading/ShimmerPlaceholder';
import styles from './LoadingGroups.module.css';

const CARD_COUNT = 10;

export function LoadingGroups() {
  return (
    <ShimmerPlaceholder>
      <div className={styles.cards}>
        {Array.from({ length: CARD_COUNT }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the items are identical
          <span key={index} className={styles.card} />
        ))}
      </div>
    </ShimmerPlaceholder>
  );
}
