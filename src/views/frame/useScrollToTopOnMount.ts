import { use, useEffect } from 'react';
import { ScrollElement } from './ScrollElement';

/**
 * Scrolls the page to the top when the component mounts. Use it for views that replace other
 * content.
 */
export function useScrollToTopOnMount(): void {
  const scroller = use(ScrollElement);
  useEffect(() => void scroller?.scrollTo(0, 0), [scroller]);
}
