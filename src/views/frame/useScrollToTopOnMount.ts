import { use, useEffect } from 'react';
import { ScrollElement } from './ScrollElement';

/** For what takes the place of other content: it begins at its top, however far that one was scrolled. */
export function useScrollToTopOnMount(): void {
  const scroller = use(ScrollElement);
  useEffect(() => void scroller?.scrollTo(0, 0), [scroller]);
}
