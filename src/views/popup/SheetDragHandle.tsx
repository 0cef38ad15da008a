/*
 * Renders an empty element that has only a style, without event handlers.
 */
import styles from './SheetDragHandle.module.css';

export function SheetDragHandle() {
  return <div className={styles.handle} />;
}
