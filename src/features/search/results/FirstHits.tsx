import { text } from '#/messages/text';
import { Magnifier } from '#/views/art/Magnifier';
import { useScrollToTopOnMount } from '#/views/frame/useScrollToTopOnMount';
import { EmptyState } from '#/views/loading/EmptyState';
import { InlineLinkButton } from '#/views/small/InlineLinkButton';
import styles from './FirstHits.module.css';
import type { Hit } from './findHits';
import { HitRow } from './HitRow';

/** The rest stands on a page of its own, which loads them while one scrolls. */
const MAX_VISIBLE_HITS = 10;

interface FirstHitsProps {
  readonly hits: readonly Hit[];
  readonly total: number;
  /** Blank where the service doesn't say. */
  readonly groupName: string;
  readonly isInOneGroup: boolean;
  readonly onSeeAll: () => void;
}

/** The search field has lost the focus: screen readers and the keyboard go on with what was found. */
function focusHeading(line: HTMLElement | null): void {
  if (document.activeElement === document.body) line?.focus({ preventScroll: true });
}

export function FirstHits({ hits, total, groupName, isInOneGroup, onSeeAll }: FirstHitsProps) {
  useScrollToTopOnMount();
  if (hits.length === 0) {
    return <EmptyState picture={<Magnifier />} message={text('no_data_found')} />;
  }
  return (
    <>
      <div className={styles.summary}>
        <p ref={focusHeading} tabIndex={-1} className={styles.count}>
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
