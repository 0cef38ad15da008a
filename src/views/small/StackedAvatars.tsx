import type { ReactNode } from 'react';
import styles from './StackedAvatars.module.css';

interface StackedAvatarsProps {
  /** Avatars of 35 pixels. Only the first two are visible, followed by the number of the others. */
  readonly avatars: readonly ReactNode[];
  /** The status of an award, which sets the color of the rings. */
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
