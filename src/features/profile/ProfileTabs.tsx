import { useRef } from 'react';
import { text } from '#/messages/text';
import { Tabs } from '#/views/small/Tabs';
import styles from './ProfileTabs.module.css';

export type ProfileTab = 'posts' | 'recognitions' | 'about';

interface ProfileTabsProps {
  readonly selected: ProfileTab;
  readonly onSelect: (tab: ProfileTab) => void;
}

/** They stay at the top while what they show is scrolled. */
export function ProfileTabs({ selected, onSelect }: ProfileTabsProps) {
  const place = useRef<HTMLDivElement>(null);
  const select = (tab: ProfileTab) => {
    // Each tab is read from its beginning, which lies right below them.
    if (isScrolledAway(place.current)) place.current?.scrollIntoView();
    onSelect(tab);
  };
  const labels = {
    posts: text('tab_posts'),
    recognitions: text('tab_recognition'),
    about: text('tab_about'),
  };
  return (
    <>
      <div ref={place} />
      <div className={styles.tabs}>
        <Tabs labels={labels} selected={selected} onSelect={select} />
      </div>
    </>
  );
}

function isScrolledAway(place: HTMLElement | null): boolean {
  const tabs = place?.nextElementSibling;
  return Boolean(place && tabs && top(place) < top(tabs));
}

const top = (element: Element) => Math.round(element.getBoundingClientRect().top);
