import { type RefObject, use, useEffect, useRef, useState } from 'react';
import { ShimmerArea } from '#/views/loading/ShimmerHost';

/** How far below the start of the scrolling content an element begins; follows what grows above it. */
export function useStartMargin(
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
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(body.current);
    return () => observer.disconnect();
  }, [scroller, body]);

  return [element, margin];
}
