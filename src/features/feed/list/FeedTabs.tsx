import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { useMay } from '#/models/access/may';
import type { FeedBloc } from '../feedBloc';
import { SetRecommended } from '../feedEvents';
import styles from './FeedTabs.module.css';

const tabs = [
  { label: 'recommended', isRecommended: true },
  { label: 'all_updates', isRecommended: false },
] as const;

/** Chooses between all posts of the company and the recommended ones, where it has both. */
export function FeedTabs({ bloc }: { readonly bloc: FeedBloc }) {
  const hasRecommended = useMay('recommendedPosts');
  const hasAll = useMay('allPosts');
  const feed = useBloc(bloc, (state) => state);
  if (feed.shouldFetchGroupSpecificFeed || !hasRecommended || !hasAll) return null;
  return (
    <div role="tablist" className={styles.tabs}>
      {tabs.map(({ label, isRecommended }) => (
        <button
          key={label}
          type="button"
          role="tab"
          className={styles.tab}
          aria-selected={feed.isRecommended === isRecommended}
          onClick={() => bloc.add(new SetRecommended({ isRecommended }))}
        >
          {text(label)}
        </button>
      ))}
    </div>
  );
}
