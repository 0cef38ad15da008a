import type { ReactNode } from 'react';
import styles from './StackedAvatars.module.css';

interface StackedAvatarsProps {
  /** The pictures of the people, each of 35 units; the first two show. */
  readonly avatars: readonly ReactNode[];
  /** Where their award stands: the colour of the rings. Without an award they have the app's own. */
  readonly status?: 'pending' | 'approved' | 'declined';
}

export function StackedAvatars({ avatars, status }: StackedAvatarsProps) {
  const [first, second, ...others] = avatars;
  return (
    <span className={`${styles.stack} ${status ? styles[status] : ''}`}>
      {first && <span className={styles.first}>{first}</span>}
      {second && <span className={styles.second}>{second}</span>}
      {others.length > 0 && (
        <bdi dir="ltr" className={styles.others}>
          +{others.length}
        </bdi>
      )}
    </span>
  );
}
