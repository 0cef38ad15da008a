import type { ReactNode } from 'react';
import styles from './DashedBorderBox.module.css';

interface DashedBorderBoxProps {
  readonly children: ReactNode;
  /** Lengths of dash and gap by turns, in pixels. */
  readonly dashPattern?: readonly number[];
  readonly radius?: number;
}

/** A dashed outline around its content, with dashes longer than a dashed CSS border draws them. */
export function DashedBorderBox(props: DashedBorderBoxProps) {
  const { dashPattern = [6, 3], radius = 8 } = props;
  return (
    <div className={styles.box}>
      <svg className={styles.outline} aria-hidden="true">
        <rect width="100%" height="100%" rx={radius} strokeDasharray={dashPattern.join(' ')} />
      </svg>
      {props.children}
    </div>
  );
}
