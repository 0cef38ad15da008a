import type { ReactNode } from 'react';
import styles from './ActionBar.module.css';

/** The main buttons of a page, below its scrolling content. */
export const ActionBar = ({ children }: { readonly children: ReactNode }) => (
  <div className={styles.bar}>{children}</div>
);
