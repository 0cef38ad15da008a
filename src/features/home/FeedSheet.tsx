import { type ReactNode, type RefObject, use, useLayoutEffect, useRef } from 'react';
import { ScrollElement } from '#/views/frame/ScrollElement';
import styles from './FeedSheet.module.css';

interface FeedSheetProps {
  readonly background: ReactNode;
  readonly children: ReactNode;
}

/**
 * A sheet that the user drags up over the background until it fills the page. It moves by normal scrolling,
 * so that mouse wheel and keyboard work, too.
 */
export function FeedSheet({ background, children }: FeedSheetProps) {
  const backgroundRef = useRef<HTMLDivElement>(null);
  useHeightVariables(backgroundRef);
  return (
    <>
      <div className={styles.snapPoint} />
      <div ref={backgroundRef} className={styles.background}>
        {background}
      </div>
      <div className={styles.sheet}>{children}</div>
    </>
  );
}

/**
 * Sets `--body-height` to the height of the page, and `--excess` to the height by which the background
 * exceeds it.
 */
function useHeightVariables(backgroundRef: RefObject<HTMLElement | null>): void {
  const body = use(ScrollElement);
  // Use a layout effect. With a later cleanup, the page would still snap to the sheet while it is removed.
  useLayoutEffect(() => {
    const backgroundElement = backgroundRef.current;
    if (!body || !backgroundElement) return;
    const measure = () => {
      // A hidden tab has no size. Keep the last value.
      if (body.clientHeight === 0) return;
      const excessHeight = Math.max(0, backgroundElement.offsetHeight - body.clientHeight);
      body.style.setProperty('--body-height', `${body.clientHeight}px`);
      body.style.setProperty('--excess', `${excessHeight}px`);
      // Snap only on touch screens, because WebKit can't scroll out of a snapped position with a mouse wheel. If
      // the background exceeds the page, its end must stay visible when the user stops scrolling there.
      const canSnap = excessHeight === 0 && matchMedia('(pointer: coarse)').matches;
      body.style.scrollSnapType = canSnap ? 'y proximity' : '';
    };
    // Wait for the next frame. The new height resizes the page, which other observers watch.
    const observer = new ResizeObserver(() => requestAnimationFrame(measure));
    observer.observe(body);
    observer.observe(backgroundElement);
    return () => {
      observer.disconnect();
      body.style.scrollSnapType = '';
    };
  }, [body, backgroundRef]);
}
