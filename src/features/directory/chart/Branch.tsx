import type { ReactNode } from 'react';
import { HorizontalDotConnector, VerticalDotConnector } from '#/views/small/DotConnectors';
import styles from './Branch.module.css';

interface BranchProps {
  /** Whether this is the last entry, where the vertical line ends. */
  readonly isLast: boolean;
  readonly children: ReactNode;
}

/** An entry below a person in the chart, with its connecting lines. */
export function Branch({ isLast, children }: BranchProps) {
  return (
    <div className={styles.branch}>
      <VerticalDotConnector isLast={isLast} />
      <HorizontalDotConnector />
      {children}
    </div>
  );
}
