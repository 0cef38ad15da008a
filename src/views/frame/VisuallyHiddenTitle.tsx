import type { ReactNode } from 'react';
import styles from './VisuallyHiddenTitle.module.css';

export const VisuallyHiddenTitle = ({ children }: { readonly children: ReactNode }) => (
  <h1 className={styles.title}>{children}</h1>
);
