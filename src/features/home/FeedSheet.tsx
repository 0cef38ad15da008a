import { type ReactNode, type RefObject, use, useLayoutEffect, useRef } from 'react';
import { ScrollElement } from '#/views/frame/ScrollElement';
import styles from './FeedSheet.module.css';

interface FeedSheetProps {
  /** What the sheet is drawn over. */
  readonly background: ReactNode;
  readonly children: ReactNode;
}

/**
 * A sheet that is dragged up over what stands behind it, until it fills the page and its content
 * scrolls on. All of it is the page's own scrolling: the finger, the wheel and the keyboard move it.
 */
export function FeedSheet({ background, children }: FeedSheetProps) {
  const back = useRef<HTMLDivElement>(null);
  useHeightVariables(back);
  return (
    <>
      <div className={styles.start} />
      <div ref={back} className={styles.behind}>
        {background}
      </div>
      <div className={styles.sheet}>{children}</div>
    </>
  );
}

/** Tells the styles how high the page's body is, and how much of what lies behind doesn't fit there. */
function useHeightVariables(back: RefObject<HTMLElement | null>): void {
  const body = use(ScrollElement);
  // Not a later effect: the page would still snap, and come to rest at the sheet while that is taken away.
  useLayoutEffect(() => {
    const behind = back.current;
    if (!body || !behind) return;
    const measure = () => {
      // A hidden tab has no size, and keeps what it knew.
      if (body.clientHeight === 0) return;
      const excess = Math.max(0, behind.offsetHeight - body.clientHeight);
      body.style.setProperty('--body-height', `${body.clientHeight}px`);
      body.style.setProperty('--excess', `${excess}px`);
    };
    // Not at once: the height of the page follows, and others observe that.
    const observer = new ResizeObserver(() => requestAnimationFrame(measure));
    observer.observe(body);
    observer.observe(behind);
    body.style.scrollSnapType = 'y proximity';
    return () => {
      observer.disconnect();
      body.style.scrollSnapType = '';
    };
  }, [body, back]);
}
