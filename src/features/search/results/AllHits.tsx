import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useGuard } from '#/core/state/useGuard';
import { text } from '#/messages/text';
import type { FeedSearch, HitKind } from '#/models/search/routes';
import { Magnifier } from '#/views/art/Magnifier';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { matchesFilter } from '../fixedFilters';
import styles from './AllHits.module.css';
import { type Hit, pagedSearches } from './findHits';
import { HitRow } from './HitRow';
import { useHitUpdates } from './useHitUpdates';

const idOf = ({ postId, commentId }: Hit) => `${postId} ${commentId}`;

/** The number of pages without a matching file after which the search stops. */
const MAX_EMPTY_PAGES = 30;

interface AllHitsProps {
  readonly kind: HitKind;
  readonly search: FeedSearch;
}

export function AllHits({ kind, search }: AllHitsProps) {
  const hits = usePagedQuery(pagedSearches[kind], search, {
    idOf,
    isIncluded: (hit) => matchesFilter(hit, search),
    maxEmptyPages: kind === 'attachments' && search.type.length > 0 ? MAX_EMPTY_PAGES : undefined,
  });
  const guard = useGuard();
  useHitUpdates({
    onRemoved(isGone) {
      for (const hit of hits.items.filter(isGone)) hits.remove(idOf(hit));
    },
    onEdited: () => guard(() => hits.refetch()),
  });
  return (
    <AppPagedListView
      pagination={hits}
      separator={<div className={styles.separator} />}
      loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" />}
      empty={<EmptyState picture={<Magnifier />} message={text('no_data_found')} />}
    >
      {(hit) => <HitRow hit={hit} />}
    </AppPagedListView>
  );
}
