import { useState } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import type { FeedSearch, HitKind, SearchFilter } from '#/models/search/routes';
import { appNavigator } from '#/navigation/appNavigator';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { Tabs } from '#/views/small/Tabs';
import { FilterButton } from './FilterButton';
import { FirstHits } from './FirstHits';
import { findHits, type Hit } from './findHits';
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
        {({ groupName, [kind]: { hits, total, isInOneGroup } }) => {
          const left = hits.filter((hit) => !gone.some((isGone) => isGone(hit)));
          return (
            <FirstHits
              key={kind}
              hits={left}
              total={total - hits.length + left.length}
              groupName={groupName}
              isInOneGroup={isInOneGroup}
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
