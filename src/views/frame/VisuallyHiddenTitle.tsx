import type { ReactNode } from 'react';
import styles from './VisuallyHiddenTitle.module.css';

/** What screen readers call a page that leaves all room to its pictures. */
export const VisuallyHiddenTitle = ({ children }: { readonly children: ReactNode }) => (
  <h1 className={styles.title}>{children}</h1>
);
