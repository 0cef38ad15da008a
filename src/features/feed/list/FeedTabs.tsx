import { text } from '#/messages/text';
import styles from './FeedTabs.module.css';

interface FeedTabsProps {
  readonly isRecommended: boolean;
  readonly onChange: (isRecommended: boolean) => void;
}

const tabs = [
  { label: 'recommended', isRecommended: true },
  { label: 'all_updates', isRecommended: false },
] as const;

/** Chooses between the posts that matter to the user and all those of the company. */
export function FeedTabs({ isRecommended: selected, onChange }: FeedTabsProps) {
  return (
    <div role="tablist" className={styles.tabs}>
      {tabs.map(({ label, isRecommended }) => (
        <button
          key={label}
          type="button"
          role="tab"
          className={styles.tab}
          aria-selected={isRecommended === selected}
          onClick={() => onChange(isRecommended)}
        >
          {text(label)}
        </button>
      ))}
    </div>
  );
}
