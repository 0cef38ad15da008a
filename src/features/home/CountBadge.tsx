/*
 * Shows a count up to 9, `9+` from 10, and nothing for 0.
 */
import styles from './CountBadge.module.css';

export function CountBadge({ count }: { readonly count: number }) {
  if (count <= 0) return null;
  return (
    <span className={styles.badge}>
      <bdi dir="ltr">{count > 9 ? '9+' : count}</bdi>
    </span>
  );
}
