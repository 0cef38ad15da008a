import { type RefObject, useLayoutEffect, useRef, useState } from 'react';

/** How many cards fit side by side into an element, given in rem: large text needs wider ones. */
export function useColumns(
  cardWidth: number,
  gap: number,
): [element: RefObject<HTMLDivElement | null>, columns: number] {
  const element = useRef<HTMLDivElement>(null);
  const [columns, setColumns] = useState(2);
  useLayoutEffect(() => {
    const { current } = element;
    if (!current) return;
    const measure = () => {
      // A page below another one has no size, and keeps what it knew.
      if (current.clientWidth === 0) return;
      const rem = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
      setColumns(Math.max(1, Math.floor((current.clientWidth + gap) / (cardWidth * rem + gap))));
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(current);
    return () => observer.disconnect();
  }, [cardWidth, gap]);
  return [element, columns];
}
