/*
 * Loads a budget and shows the form for requesting points from its owner. BudgetQueryView receives
 * the query and the canRequestPoints check, and its child function renders the notice and the form
 * from the loaded budget.
 */
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { usePointsName } from '#/views/format/usePointsName';
import { AppScaffold } from '#/views/frame/AppScaffold';
import page from '#/views/theme/page.module.css';
import { BudgetQueryView } from '../BudgetQueryView';
import { canRequestPoints } from '../details/budgetActions';
import { useBudgetQuery } from '../useBudgetQuery';
import { RequestForm } from './RequestForm';
import styles from './RequestPointsPage.module.css';

export function RequestPointsPage({ budgetId, known, close }: PageProps<'requestPointsPage'>) {
  const pointsName = usePointsName();
  // A budget handed over by the previous page serves as initial data for the query. The owner's
  // name may be missing from the result; the sentence about the owner is then left out, while the
  // note on responsibility stays.
  const query = useBudgetQuery(budgetId, known);
  return (
    <AppScaffold title={text('request_for_points', pointsName)}>
      <BudgetQueryView query={query} isAllowed={canRequestPoints}>
        {({ name, budgetOwner }) => (
          <div className={page.parts}>
            <p className={styles.notice}>
              {budgetOwner?.name && (
                <>
                  {text('request_sent_budget_owner')}
                  <bdi className={styles.owner}>{budgetOwner.name}</bdi>.
                </>
              )}
              {text('owner_solely_responsible')}
            </p>
            <RequestForm budgetId={budgetId} budget={name} close={close} />
          </div>
        )}
      </BudgetQueryView>
    </AppScaffold>
  );
}
