import styles from './CountBadge.module.css';

/** How much is new, at the corner of what leads there. Above nine it stops counting. */
export function CountBadge({ count }: { readonly count: number }) {
  if (count <= 0) return null;
  return (
    <span className={styles.badge}>
      <bdi dir="ltr">{count > 9 ? '9+' : count}</bdi>
    </span>
  );
}
