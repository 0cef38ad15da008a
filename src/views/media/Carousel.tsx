import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { smoothly } from '#/views/theme/smoothly';
import styles from './Carousel.module.css';
import { pageInSight } from './pageInSight';

interface CarouselProps {
  /** The pages. */
  readonly children: readonly ReactNode[];
  readonly onTurn?: (page: number) => void;
  /** It turns there once; then the user may go on. */
  readonly wanted?: number;
}

/** Pages side by side, with a dot for each. A swipe shows the next. */
export function Carousel({ children, onTurn, wanted = -1 }: CarouselProps) {
  const strip = useRef<HTMLUListElement>(null);
  const [current, setCurrent] = useState(0);
  useEffect(() => turn(strip.current, wanted), [wanted]);
  return (
    <>
      <ul
        ref={strip}
        className={styles.strip}
        onScroll={(event) => {
          const page = pageInSight(event);
          setCurrent(page);
          onTurn?.(page);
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
              onClick={() => turn(strip.current, page)}
            />
          ))}
        </div>
      )}
    </>
  );
}

function turn(strip: HTMLElement | null, page: number): void {
  const behavior = smoothly();
  strip?.children[page]?.scrollIntoView({ behavior, block: 'nearest', inline: 'start' });
}
