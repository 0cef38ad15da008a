import type { PaginationHelper } from '#/core/paging/paginationHelper';
import type { FilterMap } from '#/models/leaderboard/operations';
import type { OverAllUserModel } from '#/models/leaderboard/records';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { RankingEntry } from './RankingEntry';

type Ranking = PaginationHelper<OverAllUserModel, FilterMap>;

export function OverallRanking({ ranking }: { readonly ranking: Ranking }) {
  return (
    <AppPagedListView
      pagination={ranking}
      loading={<LoadingPlaceholderList tile="avatarAndLine" />}
      empty={<NoResultView list="leaderboard" />}
    >
      {(entry) => <RankingEntry entry={entry} ranking={ranking.items} />}
    </AppPagedListView>
  );
}
