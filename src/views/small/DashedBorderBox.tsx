import type { ReactNode } from 'react';
import styles from './DashedBorderBox.module.css';

/** A dashed border with longer dashes than CSS borders have. */
export const DashedBorderBox = ({ children }: { readonly children: ReactNode }) => (
  <div className={styles.box}>
    <svg className={styles.outline} aria-hidden="true">
      <rect width="100%" height="100%" rx="8" strokeDasharray="6 3" />
    </svg>
    {children}
  </div>
);
