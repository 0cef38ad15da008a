import { useState } from 'react';
import { type Query, useQuery } from '#/core/state/useQuery';
import { AppRouteInfo } from '#/models/navigation';
import type { FeedSearch, HitKind } from '#/models/search/routes';
import { appNavigator } from '#/navigation/appNavigator';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { FirstHits } from './FirstHits';
import { findAttachments, findMessages, type Hit, type SearchResult } from './findHits';
import { useHitUpdates } from './useHitUpdates';

interface HitsOverviewProps {
  readonly kind: HitKind;
  readonly search: FeedSearch;
}

/**
 * Shows the number of hits of one kind, and the first of them. The other kind is loaded in the background.
 */
export function HitsOverview({ kind, search }: HitsOverviewProps) {
  const messages = useQuery(findMessages, search);
  const attachments = useQuery(findAttachments, search);
  // Attachments wait for the group name, which the query for messages returns. If that fails, show them
  // without it.
  const hasGroupName = messages.value !== undefined || !messages.isLoading;
  const results: Query<SearchResult> =
    kind === 'attachments' && hasGroupName ? attachments : messages;
  const [removalChecks, setRemovalChecks] = useState<readonly ((hit: Hit) => boolean)[]>([]);
  useHitUpdates({
    onRemoved: (isGone) => setRemovalChecks((previousChecks) => [...previousChecks, isGone]),
    onEdited: () => Promise.all([messages.reload(), attachments.reload()]),
  });
  return (
    <QueryView
      query={results}
      loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" count={6} />}
    >
      {({ hits, total, isInOneGroup }) => {
        const remainingHits = hits.filter((hit) => !removalChecks.some((isGone) => isGone(hit)));
        return (
          <FirstHits
            key={kind}
            hits={remainingHits}
            total={total - hits.length + remainingHits.length}
            groupName={messages.value?.groupName ?? ''}
            isInOneGroup={isInOneGroup}
            onSeeAll={() => appNavigator().push(AppRouteInfo.searchResultScreen({ kind, search }))}
          />
        );
      }}
    </QueryView>
  );
}
