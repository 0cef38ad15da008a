import styles from './SheetDragHandle.module.css';

/** The grey bar at the top of a sheet that can be dragged down. */
export function SheetDragHandle() {
  return <div className={styles.handle} />;
}
