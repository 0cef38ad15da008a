import { ShimmerPlaceholder } from '#/views/loading/ShimmerPlaceholder';
import styles from './LoadingGroups.module.css';

const CARDS = 10;

/** Stands for the cards while the first of them load. */
export function LoadingGroups() {
  return (
    <ShimmerPlaceholder>
      <div className={styles.cards}>
        {Array.from({ length: CARDS }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: all are the same
          <span key={index} className={styles.card} />
        ))}
      </div>
    </ShimmerPlaceholder>
  );
}
