import { type ReactNode, useState } from 'react';
import styles from './ScrollArea.module.css';
import { ScrollElement } from './ScrollElement';

interface ScrollAreaProps {
  readonly className?: string;
  readonly children: ReactNode;
}

/** The part of a sheet of fixed height that scrolls, while what stands above it stays. */
export function ScrollArea({ className = '', children }: ScrollAreaProps) {
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  return (
    <div ref={setScroller} className={`ion-content-scroll-host ${styles.area} ${className}`}>
      <ScrollElement value={scroller}>{children}</ScrollElement>
    </div>
  );
}
