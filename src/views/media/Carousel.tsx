import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { scrollBehavior } from '#/views/theme/scrollBehavior';
import styles from './Carousel.module.css';
import { visiblePageIndex } from './visiblePageIndex';

interface CarouselProps {
  /** The pages. */
  readonly children: readonly ReactNode[];
  readonly onPageChange?: (page: number) => void;
  /** It turns there once; then the user may go on. */
  readonly initialPage?: number;
}

/** Pages side by side, with a dot for each. A swipe shows the next. */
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
              // biome-ignore lint/suspicious/noArrayIndexKey: the dots keep their places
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
