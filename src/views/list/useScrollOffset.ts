import { type RefObject, use, useEffect, useRef, useState } from 'react';
import { ShimmerArea } from '#/views/loading/ShimmerHost';

/** How far below the start of the scrolling content an element begins; follows what grows above it. */
export function useScrollOffset(
  scroller: HTMLElement | null,
): [element: RefObject<HTMLDivElement | null>, margin: number] {
  const body = use(ShimmerArea);
  const element = useRef<HTMLDivElement>(null);
  const [margin, setMargin] = useState(0);

  useEffect(() => {
    if (!scroller || !body?.current) return;
    const measure = () => {
      // A page below another one has no size, and keeps what it knew.
      if (!element.current || scroller.clientHeight === 0) return;
      const top =
        element.current.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
      setMargin(Math.round(top + scroller.scrollTop));
    };
    return observeContentSize(body.current.parentElement, measure);
  }, [scroller, body]);

  return [element, margin];
}

/** Calls the function now, and whenever a part of the page comes, goes or changes its size. */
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
