import { text } from '#/messages/text';
import { Magnifier } from '#/views/art/Magnifier';
import { useScrollToTopOnMount } from '#/views/frame/useScrollToTopOnMount';
import { EmptyState } from '#/views/loading/EmptyState';
import { InlineLinkButton } from '#/views/small/InlineLinkButton';
import styles from './FirstHits.module.css';
import type { Hit } from './findHits';
import { HitRow } from './HitRow';

/** The number of visible hits. All others are listed on a separate page. */
const MAX_VISIBLE_HITS = 10;

interface FirstHitsProps {
  readonly hits: readonly Hit[];
  readonly total: number;
  /** The name of the group, or an empty string if the backend doesn't return it. */
  readonly groupName: string;
  readonly isInOneGroup: boolean;
  readonly onSeeAll: () => void;
}

/**
 * Moves the focus to the summary after the search field has lost it, so that keyboard and screen reader
 * users continue there.
 */
function focusSummary(summary: HTMLElement | null): void {
  if (document.activeElement === document.body) summary?.focus({ preventScroll: true });
}

export function FirstHits({ hits, total, groupName, isInOneGroup, onSeeAll }: FirstHitsProps) {
  useScrollToTopOnMount();
  if (hits.length === 0) {
    return <EmptyState picture={<Magnifier />} message={text('no_data_found')} />;
  }
  return (
    <>
      <div className={styles.summary}>
        <p ref={focusSummary} tabIndex={-1} className={styles.count}>
          {isInOneGroup && groupName
            ? text('search_result_msg_default_group', total, groupName)
            : text('search_result_msg_other_group', total)}
        </p>
        {(isInOneGroup || hits.length > MAX_VISIBLE_HITS) && (
          <InlineLinkButton onClick={onSeeAll}>{text('see_all')}</InlineLinkButton>
        )}
      </div>
      <ul className={styles.hits}>
        {hits.slice(0, MAX_VISIBLE_HITS).map((hit) => (
          <li key={`${hit.postId} ${hit.commentId}`}>
            <HitRow hit={hit} />
          </li>
        ))}
      </ul>
    </>
  );
}
