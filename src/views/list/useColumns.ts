import { type RefObject, useLayoutEffect, useRef, useState } from 'react';

/**
 * Returns how many cards fit side by side. Their width is in rem, because large text needs wider
 * cards.
 */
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
      // A covered page has no size. Keep the last value.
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
