/*
 * Lists the user's budgets under headings for general and special ones, with a banner for requests
 * on top. Two independent queries feed the page: the paged budgets and the budget requests. The
 * list waits until the requests have loaded or failed, and pulling to refresh reloads both.
 */
import { IonFabButton } from '@ionic/react';
import { add } from 'ionicons/icons';
import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { budgetRequestUpdates, budgetUpdates } from '#/models/budgets/budgetUpdates';
import { getBudgetRequestList } from '#/models/budgets/operations';
import type { BudgetDomain } from '#/models/budgets/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { BudgetRow } from './BudgetRow';
import { budgetPages } from './budgetPages';
import styles from './MyBudgetsPage.module.css';
import { RequestsBanner } from './RequestsBanner';

export function MyBudgetsPage() {
  // The function itself is passed, so React calls it for the first render and keeps the loader.
  // The loader remembers counts from one page to the next, which a new one on each render would
  // lose.
  const [load] = useState(budgetPages);
  const budgets = usePagedQuery(load, undefined, { updatedBy: budgetUpdates });
  // If this fails, it has no value but isn't loading either. The list then appears anyway, below
  // the error in the banner.
  const requests = useQuery(getBudgetRequestList, undefined, {
    invalidatedBy: budgetRequestUpdates,
  });
  const openBudgetForm = () => void appNavigator().push(AppRouteInfo.createBudgetPage());
  // Stands in both for the wait for the requests and for the first page of budgets, so the change
  // from one to the other doesn't show.
  const placeholder = <LoadingPlaceholderList tile="block" count={6} />;
  // Wait for the banner above the list. Showing it later would push the list down.
  const isComplete = requests.value !== undefined || !requests.isLoading;
  return (
    <AppScaffold
      background="canvas"
      title={text('my_budgets')}
      onRefresh={() => Promise.all([requests.reload(), budgets.refetch()])}
      floatingButton={
        <IonFabButton aria-label={text('create_new_budget')} onClick={openBudgetForm}>
          <Icon icon={add} />
        </IonFabButton>
      }
    >
      <RequestsBanner requests={requests} list={budgets.list} />
      <div className={styles.budgets}>
        {isComplete ? (
          <AppPagedListView
            pagination={budgets}
            loading={placeholder}
            empty={<NoResultView list="budgetRequests" />}
          >
            {(budget, index) => (
              <>
                {budgets.items[index - 1]?.isGeneralBudget !== budget.isGeneralBudget && (
                  <h2 className={styles.kind}>{text(budgetKind(budget))}</h2>
                )}
                <BudgetRow budget={budget} onPress={() => openBudget(budget)} />
              </>
            )}
          </AppPagedListView>
        ) : (
          placeholder
        )}
      </div>
    </AppScaffold>
  );
}

/**
 * Gives the text key of a heading. A row gets a heading if its kind differs from the row before:
 * general, general, special gives headings at indexes 0 and 2. The first row has none before it,
 * so it is compared with `undefined`. This relies on `budgetPages` putting the general budgets
 * first.
 */
const budgetKind = ({ isGeneralBudget }: BudgetDomain) =>
  isGeneralBudget ? 'general_purpose_budget' : 'special_purpose_budget';

function openBudget(budget: BudgetDomain): void {
  const budgetId = String(budget.budgetId);
  // Passes on the budget from the list along with its id.
  void appNavigator().push(AppRouteInfo.budgetDetailsPage({ budgetId, listed: budget }));
}
