import { type RefObject, use, useEffect, useRef, useState } from 'react';
import { ShimmerArea } from '#/views/loading/ShimmerHost';

/**
 * Measures how far below the start of the scrolling content an element begins. Updates the value
 * when the content above the element changes.
 */
export function useScrollOffset(
  scroller: HTMLElement | null,
): [element: RefObject<HTMLDivElement | null>, margin: number] {
  const body = use(ShimmerArea);
  const element = useRef<HTMLDivElement>(null);
  const [margin, setMargin] = useState(0);

  useEffect(() => {
    if (!scroller || !body?.current) return;
    const measure = () => {
      // A covered page has no size. Keep the last value.
      if (!element.current || scroller.clientHeight === 0) return;
      const top =
        element.current.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
      setMargin(Math.round(top + scroller.scrollTop));
    };
    return observeContentSize(body.current.parentElement, measure);
  }, [scroller, body]);

  return [element, margin];
}

/** Calls the function now, and whenever a child of the page is added, removed or resized. */
function observeContentSize(page: HTMLElement | null, measure: () => void): () => void {
  const sizes = new ResizeObserver(measure);
  const update = () => {
    sizes.disconnect();
    for (const part of page?.children ?? []) sizes.observe(part);
    measure();
  };
  const parts = new MutationObserver(update);
  if (page) parts.observe(page, { childList: true });
  update();
  return () => {
    parts.disconnect();
    sizes.disconnect();
  };
}
