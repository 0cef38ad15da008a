import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { text } from '#/messages/text';
import { searchEmployees } from '#/models/people/operations';
import { Magnifier } from '#/views/art/Magnifier';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { OpenSearchBar } from '#/views/frame/SearchAppBar';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { EmployeeResult } from './EmployeeResult';
import { useEmployeeSearch } from './useEmployeeSearch';

export function EmployeeSearchPage() {
  const { term, clear, ...search } = useEmployeeSearch();
  const results = usePagedQuery(searchEmployees, term ?? '', {
    idOf: ({ employeeUserId }) => employeeUserId,
    isReady: term !== undefined,
  });
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <OpenSearchBar
          title={text('search_user')}
          hint={text('search_user')}
          search={search}
          onClear={clear}
        />
      }
    >
      {term === undefined ? (
        <EmptyState picture={<Magnifier />} message={text('search_with_name')} />
      ) : (
        <AppPagedListView
          pagination={results}
          loading={<LoadingPlaceholderList tile="avatarAndLine" count={5} />}
          empty={<NoColleagueFound />}
        >
          {(employee) => <EmployeeResult employee={employee} />}
        </AppPagedListView>
      )}
    </AppScaffold>
  );
}

const NoColleagueFound = () => (
  <EmptyState
    picture={<Magnifier />}
    title={text('no_result')}
    message={text('we_not_find_any_user')}
  />
);
