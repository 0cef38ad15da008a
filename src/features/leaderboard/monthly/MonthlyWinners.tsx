import type { TimeValue } from '#/core/format/dates';
import type { Query } from '#/core/state/useQuery';
import { formatDate } from '#/views/format/dates';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { QueryView } from '#/views/query/QueryView';
import type { Winners } from './fetchWinners';
import { MonthSection } from './MonthSection';

const MAX_CURRENT_WINNERS = 3;

export function MonthlyWinners({ winners }: { readonly winners: Query<Winners> }) {
  return (
    <QueryView query={winners} loading={<LoadingPlaceholderList tile="avatarAndLine" />}>
      {({ month, current, past }) => {
        if (current.length === 0 && past.length === 0) return <NoResultView list="leaderboard" />;
        return (
          <>
            {current.length > 0 && (
              <MonthSection
                title={`${monthTitle(month)} - MTD`}
                winners={current.slice(0, MAX_CURRENT_WINNERS)}
              />
            )}
            {past.map(({ monthName, userList }) => (
              <MonthSection
                key={Number(monthName)}
                title={monthTitle(monthName)}
                winners={userList}
              />
            ))}
          </>
        );
      }}
    </QueryView>
  );
}

const monthTitle = (month: TimeValue) => formatDate(month, 'MMMM yyyy');
