import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { scrollBehavior } from '#/views/theme/scrollBehavior';
import styles from './Carousel.module.css';
import { visiblePageIndex } from './visiblePageIndex';

interface CarouselProps {
  readonly children: readonly ReactNode[];
  readonly onPageChange?: (page: number) => void;
  /** The index of the page to show first. */
  readonly initialPage?: number;
}

export function Carousel({ children, onPageChange, initialPage = -1 }: CarouselProps) {
  const strip = useRef<HTMLUListElement>(null);
  const [current, setCurrent] = useState(0);
  useEffect(() => scrollToPage(strip.current, initialPage), [initialPage]);
  return (
    <>
      <ul
        ref={strip}
        className={styles.strip}
        onScroll={(event) => {
          const page = visiblePageIndex(event);
          setCurrent(page);
          onPageChange?.(page);
        }}
      >
        {Children.map(children, (page) => (
          <li className={styles.page}>{page}</li>
        ))}
      </ul>
      {children.length > 1 && (
        <div className={styles.dots}>
          {children.map((_, page) => (
            <button
              // biome-ignore lint/suspicious/noArrayIndexKey: the pages are never reordered
              key={page}
              type="button"
              className={styles.dot}
              aria-label={`${page + 1} / ${children.length}`}
              aria-current={page === current}
              onClick={() => scrollToPage(strip.current, page)}
            />
          ))}
        </div>
      )}
    </>
  );
}

function scrollToPage(strip: HTMLElement | null, page: number): void {
  const behavior = scrollBehavior();
  strip?.children[page]?.scrollIntoView({ behavior, block: 'nearest', inline: 'start' });
}
