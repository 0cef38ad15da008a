import { run } from '#/core/operations/run';
import { asSinglePage } from '#/core/paging/asSinglePage';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { text } from '#/messages/text';
import { budgetRequestUpdates } from '#/models/budgets/budgetUpdates';
import { getRequestsFromYou } from '#/models/budgets/operations';
import { openSheet } from '#/navigation/openSheet';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import styles from './BudgetRequestsPage.module.css';
import { RequesterRow } from './RequesterRow';
import { RequestSheet } from './RequestSheet';

const fetchRequestsPage = asSinglePage(
  async () => (await run(getRequestsFromYou)).requestedFromYou,
);

export function BudgetRequestsPage() {
  const requests = usePagedQuery(fetchRequestsPage, undefined, { updatedBy: budgetRequestUpdates });
  return (
    <AppScaffold title={text('budget_requests')} onRefresh={() => requests.refetch()}>
      <AppPagedListView
        pagination={requests}
        loading={<LoadingPlaceholderList tile="avatarAndLine" />}
        empty={<NoResultView list="budgetRequests" />}
      >
        {(request) => (
          <div className={styles.request}>
            <RequesterRow
              request={request}
              onPress={() => openSheet((close) => <RequestSheet request={request} close={close} />)}
            />
          </div>
        )}
      </AppPagedListView>
    </AppScaffold>
  );
}
