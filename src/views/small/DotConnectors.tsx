import styles from './DotConnectors.module.css';

/** The dots between a card and the vertical line of the organization chart. */
export function HorizontalDotConnector() {
  return <span className={styles.horizontal} />;
}

/**
 * One part of the vertical line in the organization chart, as high as the card beside it. At the
 * last card of a branch, it ends halfway.
 */
export function VerticalDotConnector({ isLast = false }: { readonly isLast?: boolean }) {
  return <span className={isLast ? styles.halfVertical : styles.vertical} />;
}
