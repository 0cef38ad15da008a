/*
 * Holds the selected tab and the filter, and loads the data for both tabs. Only the queries of the
 * visible tab are ready. Both lists take the same filter, so a choice made on one tab also holds
 * on the other. The user's own place is shown in a bar below the overall ranking.
 */
import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useObservable } from '#/core/state/useObservable';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import {
  type FilterMap,
  fetchLoggedInUser,
  getOverallLeaderboard,
} from '#/models/leaderboard/operations';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LeaderboardBar } from './LeaderboardBar';
import { fetchWinners } from './monthly/fetchWinners';
import { MonthlyWinners } from './monthly/MonthlyWinners';
import { OverallRanking } from './overall/OverallRanking';
import { OwnRanking } from './overall/OwnRanking';

type Tab = 'monthly' | 'overall';

/** Ranks colleagues by their activity, by month and in total. */
export function LeaderboardPage() {
  const [tab, setTab] = useState<Tab>('monthly');
  const [filter, setFilter] = useState<FilterMap>({});
  const isOverall = tab === 'overall';
  const winners = useQuery(fetchWinners, filter, { isReady: !isOverall });
  const ranking = usePagedQuery(getOverallLeaderboard, filter, {
    // Identifies an entry by its user, so a colleague counts as the same item on whichever page of
    // the ranking they are loaded.
    idOf: ({ userId }) => userId,
    isReady: isOverall,
  });
  const hasRanking = useObservable(ranking.list, ({ items }) => items.length > 0);
  // Waits for the first entries of the ranking, as the bar with the user's own place is hidden
  // while the list is empty.
  const ownPlace = useQuery(fetchLoggedInUser, undefined, { isReady: isOverall && hasRanking });

  // Reloads only what the visible tab shows. In the overall tab, the returned promise settles
  // successfully once both the ranking and the own place have done so.
  const refresh = () =>
    isOverall ? Promise.all([ranking.refetch(), ownPlace.reload()]) : winners.reload();
  return (
    <AppScaffold
      topBar={<LeaderboardBar filter={filter} onFilter={setFilter} />}
      tabs={{
        labels: { monthly: text('monthly_winners'), overall: text('overall') },
        selected: tab,
        onSelect: setTab,
      }}
      bottomBar={isOverall && hasRanking && <OwnRanking place={ownPlace} />}
      onRefresh={refresh}
    >
      {isOverall ? <OverallRanking ranking={ranking} /> : <MonthlyWinners winners={winners} />}
    </AppScaffold>
  );
}
