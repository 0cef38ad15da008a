import type { ReactNode } from 'react';
import styles from './ActionBar.module.css';

/** What a page comes to, below all that scrolls: one button, or several side by side. */
export const ActionBar = ({ children }: { readonly children: ReactNode }) => (
  <div className={styles.bar}>{children}</div>
);
