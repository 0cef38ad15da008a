import type { ReactNode } from 'react';
import styles from './VisuallyHiddenTitle.module.css';

/** The title of a full-screen picture or video, for screen readers only. */
export const VisuallyHiddenTitle = ({ children }: { readonly children: ReactNode }) => (
  <h1 className={styles.title}>{children}</h1>
);
