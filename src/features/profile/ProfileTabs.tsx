/*
 * Renders the tab bar of a profile and scrolls back to the start of the content when a tab is
 * selected after scrolling down.
 */
import { useRef } from 'react';
import { text } from '#/messages/text';
import { Tabs } from '#/views/small/Tabs';
import styles from './ProfileTabs.module.css';

export type ProfileTab = 'posts' | 'recognitions' | 'about';

interface ProfileTabsProps {
  readonly selected: ProfileTab;
  readonly onSelect: (tab: ProfileTab) => void;
}

/** These tabs stay visible while the page scrolls. */
export function ProfileTabs({ selected, onSelect }: ProfileTabsProps) {
  // An empty element that marks where the tab bar sits when nothing is scrolled. It must stay
  // directly before the tab bar, because isScrolledAway reads its next sibling.
  const container = useRef<HTMLDivElement>(null);
  const select = (tab: ProfileTab) => {
    // Scroll to the start of the new tab, right below the tab bar.
    if (isScrolledAway(container.current)) container.current?.scrollIntoView();
    onSelect(tab);
  };
  const labels = {
    posts: text('tab_posts'),
    recognitions: text('tab_recognition'),
    about: text('tab_about'),
  };
  return (
    <>
      <div ref={container} />
      <div className={styles.tabs}>
        <Tabs labels={labels} selected={selected} onSelect={select} />
      </div>
    </>
  );
}

/**
 * With the marker at -300 and the bar held at 0, the page is scrolled away. With both at 180, it
 * isn't.
 */
function isScrolledAway(element: HTMLElement | null): boolean {
  const tabs = element?.nextElementSibling;
  return Boolean(element && tabs && getTop(element) < getTop(tabs));
}

/**
 * Rounding keeps fractions of a pixel, such as 180.2 against 180.4, from counting as scrolling.
 */
const getTop = (element: Element) => Math.round(element.getBoundingClientRect().top);
