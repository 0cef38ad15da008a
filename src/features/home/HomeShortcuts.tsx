/*
 * Splits the user's shortcuts into two carousel pages and gives each tile a tint by its position.
 */
import { text } from '#/messages/text';
import { Carousel } from '#/views/media/Carousel';
import styles from './HomeShortcuts.module.css';
import type { HomeBloc } from './homeBloc';
import { ShortcutTile } from './ShortcutTile';
import { useHomeShortcuts } from './useHomeShortcuts';

const FIRST_PAGE_SIZE = 4;

/**
 * One list per page, indexed by tile. The second tile of the second page gets 5, and a tile beyond
 * the end of its list gets 0.
 */
const TINTS = [
  [1, 0, 2, 4],
  [3, 5, 1],
];

export function HomeShortcuts({ bloc }: { readonly bloc: HomeBloc }) {
  const shortcuts = useHomeShortcuts();
  // Seven shortcuts become pages of four and three. With four or fewer, the second page is empty
  // but still rendered.
  const pages = [shortcuts.slice(0, FIRST_PAGE_SIZE), shortcuts.slice(FIRST_PAGE_SIZE)];
  return (
    <nav aria-label={text('home_quick_links')}>
      <Carousel>
        {pages.map((tiles, page) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pages have a fixed order
          <div key={page} className={styles.page}>
            {tiles.map((shortcut, index) => (
              <ShortcutTile
                key={shortcut.route}
                bloc={bloc}
                tint={TINTS[page]?.[index] ?? 0}
                {...shortcut}
              />
            ))}
          </div>
        ))}
      </Carousel>
    </nav>
  );
}
