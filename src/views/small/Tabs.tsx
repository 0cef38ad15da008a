import type { KeyboardEvent } from 'react';
import { scrollBehavior } from '#/views/theme/scrollBehavior';
import styles from './Tabs.module.css';

export interface TabsProps<Name extends string> {
  /** What stands on each, in their order. */
  readonly labels: Readonly<Record<Name, string>>;
  readonly selected: Name;
  readonly onSelect: (name: Name) => void;
  /** They share the whole width. */
  readonly fillsWidth?: boolean;
  /** They are too many for most screens: they stay in one line, which scrolls. */
  readonly isScrollable?: boolean;
}

/** Chooses what the page shows below:
 *
 *     <Tabs labels={{ posts: text('posts'), about: text('about') }} selected={tab} onSelect={setTab} />
 */
export function Tabs<Name extends string>(props: TabsProps<Name>) {
  const { labels, selected, onSelect, fillsWidth, isScrollable } = props;
  return (
    <div
      role="tablist"
      className={fillsWidth ? styles.wideTabs : styles.tabs}
      data-many={isScrollable || undefined}
      onKeyDown={selectByArrowKey}
    >
      {(Object.keys(labels) as Name[]).map((name) => (
        <button
          key={name}
          type="button"
          role="tab"
          className={styles.tab}
          aria-selected={name === selected}
          ref={isScrollable && name === selected ? scrollTabIntoView : undefined}
          onClick={() => onSelect(name)}
        >
          {labels[name]}
        </button>
      ))}
    </div>
  );
}

/** Screen readers say of tabs that the arrows lead from one to the next. */
function selectByArrowKey({ key, currentTarget, target }: KeyboardEvent<HTMLElement>): void {
  if (key !== 'ArrowLeft' && key !== 'ArrowRight') return;
  const tabs = [...currentTarget.querySelectorAll<HTMLElement>('[role=tab]')];
  const isOnward = (key === 'ArrowRight') === (document.documentElement.dir !== 'rtl');
  const index = tabs.indexOf(target as HTMLElement) + (isOnward ? 1 : -1);
  tabs.at(index % tabs.length)?.focus();
}

const scrollTabIntoView = (tab: HTMLElement | null) =>
  tab?.scrollIntoView({ behavior: scrollBehavior(), block: 'nearest', inline: 'center' });
