import { chevronForward, optionsOutline } from 'ionicons/icons';
import { useState } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import type { FeedSearch, HitKind, SearchFilter } from '#/models/search/routes';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { Magnifier } from '#/views/art/Magnifier';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { Tabs } from '#/views/small/Tabs';
import { type Found, findHits, type Hit } from './findHits';
import { HitRow } from './HitRow';
import styles from './SearchResults.module.css';
import { useHitNews } from './useHitNews';

interface SearchResultsProps {
  readonly search: FeedSearch;
  /** Which hits show first. */
  readonly firstKind: HitKind;
  readonly onFilter: (filter: SearchFilter) => void;
}

/** What a search has found in messages and in attachments. */
export function SearchResults({ search, firstKind, onFilter }: SearchResultsProps) {
  const [kind, setKind] = useState(firstKind);
  const found = useQuery(findHits, search);
  const [gone, setGone] = useState<readonly ((hit: Hit) => boolean)[]>([]);
  useHitNews({ onGone: (isGone) => setGone([...gone, isGone]), onRewritten: found.reload });

  const labels = { messages: text('tab_messages'), attachments: text('tab_attachments') };
  return (
    <>
      <div className={styles.head}>
        <Tabs labels={labels} selected={kind} onSelect={setKind} isWide />
        <FilterButton kind={kind} search={search} onFilter={onFilter} />
      </div>
      <QueryView
        query={found}
        loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" count={6} />}
      >
        {({ [kind]: { hits, total, ...where } }) => {
          const left = hits.filter((hit) => !gone.some((isGone) => isGone(hit)));
          return (
            <Hits
              {...where}
              hits={left}
              total={total - hits.length + left.length}
              onSeeAll={() =>
                appNavigator().push(AppRouteInfo.searchResultScreen({ kind, search }))
              }
            />
          );
        }}
      </QueryView>
    </>
  );
}

interface HitsProps extends Found {
  readonly onSeeAll: () => void;
}

function Hits({ hits, total, groupName, isInOneGroup, onSeeAll }: HitsProps) {
  if (hits.length === 0) {
    return <EmptyState picture={<Magnifier />} message={text('no_data_found')} />;
  }
  return (
    <>
      <div className={styles.summary}>
        <p>
          {groupName
            ? text('search_result_msg_default_group', total, groupName)
            : text('search_result_msg_other_group', total)}
        </p>
        {isInOneGroup && (
          <button type="button" className={styles.all} onClick={onSeeAll}>
            {text('see_all')}
            <Icon icon={chevronForward} flipRtl />
          </button>
        )}
      </div>
      <ul className={styles.hits}>
        {hits.map((hit) => (
          <li key={`${hit.postId} ${hit.commentId}`}>
            <HitRow hit={hit} />
          </li>
        ))}
      </ul>
    </>
  );
}

type FilterButtonProps = Omit<SearchResultsProps, 'firstKind'> & { readonly kind: HitKind };

function FilterButton({ kind, search, onFilter }: FilterButtonProps) {
  const isNarrowed = search.people.length + search.groups.length > 0;
  const openFilter = async () => {
    const page =
      kind === 'messages'
        ? AppRouteInfo.searchFilterScreen({ search })
        : AppRouteInfo.searchFilterAttachmentScreen({ search });
    const filter = await appNavigator().push(page);
    if (filter) onFilter(filter);
  };
  return (
    <button type="button" className={styles.filter} onClick={openFilter}>
      <span className={isNarrowed ? styles.narrowed : styles.sign}>
        <Icon icon={optionsOutline} />
      </span>
      {text('filters')}
    </button>
  );
}
