import { useRef, useState } from 'react';
import { text } from '#/messages/text';
import { pageInSight } from '#/views/media/pageInSight';
import { smoothly } from '#/views/theme/smoothly';
import type { HomeBloc } from './homeBloc';
import styles from './QuickLinks.module.css';
import { type Shortcut, ShortcutTile } from './ShortcutTile';

const FIRST_PAGE = 4;

const TINTS = [
  [1, 0, 2, 4],
  [3, 5, 1],
];

interface QuickLinksProps {
  readonly bloc: HomeBloc;
  readonly shortcuts: readonly Shortcut[];
}

/** Two pages of ways to go on, side by side, with a dot for each. */
export function QuickLinks({ bloc, shortcuts }: QuickLinksProps) {
  const pages = [shortcuts.slice(0, FIRST_PAGE), shortcuts.slice(FIRST_PAGE)];
  const strip = useRef<HTMLDivElement>(null);
  const [current, setCurrent] = useState(0);
  const show = (page: number) =>
    strip.current?.children[page]?.scrollIntoView({
      behavior: smoothly(),
      block: 'nearest',
      inline: 'start',
    });

  return (
    <nav aria-label={text('home_quick_links')}>
      <div
        ref={strip}
        className={styles.strip}
        onScroll={(event) => setCurrent(pageInSight(event))}
      >
        {pages.map((tiles, page) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pages keep their places
          <div key={page} className={styles.page}>
            {tiles.map((shortcut, place) => (
              <ShortcutTile
                key={shortcut.route}
                bloc={bloc}
                tint={TINTS[page]?.[place] ?? 0}
                {...shortcut}
              />
            ))}
          </div>
        ))}
      </div>
      <div className={styles.dots}>
        {pages.map((_, page) => (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: the pages keep their places
            key={page}
            type="button"
            className={styles.dot}
            aria-label={`${page + 1} / ${pages.length}`}
            aria-current={page === current}
            onClick={() => show(page)}
          />
        ))}
      </div>
    </nav>
  );
}
