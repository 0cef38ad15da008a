import type { ReactNode } from 'react';
import { HorizontalDotConnector, VerticalDotConnector } from '#/views/small/DotConnectors';
import styles from './Branch.module.css';

interface BranchProps {
  /** The line goes no further. */
  readonly isLast: boolean;
  readonly children: ReactNode;
}

/** An entry below a person in the chart, with the line that leads to it. */
export function Branch({ isLast, children }: BranchProps) {
  return (
    <div className={styles.branch}>
      <VerticalDotConnector isLast={isLast} />
      <HorizontalDotConnector />
      {children}
    </div>
  );
}
