import { type ReactNode, useState } from 'react';
import styles from './ScrollArea.module.css';
import { ScrollElement } from './ScrollElement';

interface ScrollAreaProps {
  readonly className?: string;
  readonly children: ReactNode;
}

/** The scrolling part of a sheet with a fixed height. Content above it doesn't move. */
export function ScrollArea({ className = '', children }: ScrollAreaProps) {
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  return (
    <div ref={setScroller} className={`ion-content-scroll-host ${styles.area} ${className}`}>
      <ScrollElement value={scroller}>{children}</ScrollElement>
    </div>
  );
}
