import styles from './DotConnectors.module.css';

/** The dots between a person's card and the line of the organisation chart. */
export function HorizontalDotConnector() {
  return <span className={styles.horizontal} />;
}

/**
 * The line of the organisation chart. It is as high as the card beside it, so that the pieces of
 * all cards join; at the last card of a branch it stops halfway.
 */
export function VerticalDotConnector({ isLast = false }: { readonly isLast?: boolean }) {
  return <span className={isLast ? styles.halfVertical : styles.vertical} />;
}
