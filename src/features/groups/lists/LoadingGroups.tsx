import { ShimmerPlaceholder } from '#/views/loading/ShimmerPlaceholder';
import styles from './LoadingGroups.module.css';

const CARDS = 10;

export function LoadingGroups() {
  return (
    <ShimmerPlaceholder>
      <div className={styles.cards}>
        {Array.from({ length: CARDS }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the items are identical
          <span key={index} className={styles.card} />
        ))}
      </div>
    </ShimmerPlaceholder>
  );
}
