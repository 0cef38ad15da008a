import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { fetchFilters } from '#/models/leaderboard/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { QueryView } from '#/views/query/QueryView';
import { FilterForm } from './FilterForm';

/** Edits the filter of the leaderboard. Going back discards the changes. */
export function FilterPage({ filterMap, close }: PageProps<'leaderboardFilterPage'>) {
  const filters = useQuery(fetchFilters, undefined);
  return (
    <AppScaffold title={text('filter')}>
      <QueryView query={filters}>
        {(filterOptions) => (
          <FilterForm options={filterOptions} initialFilter={filterMap} onDone={close} />
        )}
      </QueryView>
    </AppScaffold>
  );
}
