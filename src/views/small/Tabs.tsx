import type { KeyboardEvent } from 'react';
import { scrollBehavior } from '#/views/theme/scrollBehavior';
import styles from './Tabs.module.css';

export interface TabsProps<Name extends string> {
  readonly labels: Readonly<Record<Name, string>>;
  readonly selected: Name;
  readonly onSelect: (name: Name) => void;
  readonly fillsWidth?: boolean;
  /** Whether to keep many tabs in one line that scrolls. */
  readonly isScrollable?: boolean;
}

/**
 * Tabs that select the content below them:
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

/** Moves the focus with the arrow keys, as screen readers announce for tabs. */
function selectByArrowKey({ key, currentTarget, target }: KeyboardEvent<HTMLElement>): void {
  if (key !== 'ArrowLeft' && key !== 'ArrowRight') return;
  const tabs = [...currentTarget.querySelectorAll<HTMLElement>('[role=tab]')];
  const isOnward = (key === 'ArrowRight') === (document.documentElement.dir !== 'rtl');
  const index = tabs.indexOf(target as HTMLElement) + (isOnward ? 1 : -1);
  tabs.at(index % tabs.length)?.focus();
}

const scrollTabIntoView = (tab: HTMLElement | null) =>
  tab?.scrollIntoView({ behavior: scrollBehavior(), block: 'nearest', inline: 'center' });
