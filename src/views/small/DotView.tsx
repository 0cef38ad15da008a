import styles from './DotView.module.css';

/** A filled circle that marks a step or a state; grey without a colour. */
export function DotView({ color, size = 5 }: { readonly color?: string; readonly size?: number }) {
  const side = `${size}px`;
  return <span className={styles.dot} style={{ width: side, height: side, background: color }} />;
}
