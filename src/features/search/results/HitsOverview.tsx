import { useState } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { AppRouteInfo } from '#/models/navigation';
import type { FeedSearch, HitKind } from '#/models/search/routes';
import { appNavigator } from '#/navigation/appNavigator';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { FirstHits } from './FirstHits';
import { findHits, type Hit } from './findHits';
import { useHitNews } from './useHitNews';

interface HitsOverviewProps {
  readonly kind: HitKind;
  readonly search: FeedSearch;
}

/** How much there is of one kind, and the first of it. Both kinds are asked for together. */
export function HitsOverview({ kind, search }: HitsOverviewProps) {
  const found = useQuery(findHits, search);
  const [gone, setGone] = useState<readonly ((hit: Hit) => boolean)[]>([]);
  useHitNews({
    onGone: (isGone) => setGone((before) => [...before, isGone]),
    onRewritten: found.reload,
  });
  return (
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
            onSeeAll={() => appNavigator().push(AppRouteInfo.searchResultScreen({ kind, search }))}
          />
        );
      }}
    </QueryView>
  );
}
