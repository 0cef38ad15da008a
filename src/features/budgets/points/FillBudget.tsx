import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { AppScaffold } from '#/views/frame/AppScaffold';
import page from '#/views/theme/page.module.css';
import { BudgetQueryView } from '../BudgetQueryView';
import { canAddPoints } from '../details/budgetActions';
import { useBudgetQuery } from '../useBudgetQuery';
import { AmountForm } from './AmountForm';
import styles from './PointsPage.module.css';
import { PointsPreview } from './PointsPreview';
import { budgetTopUp } from './submissions';

type FillBudgetProps = Pick<PageProps<'addPointsPage'>, 'budgetId' | 'known' | 'close'>;

/** Moves points from the user's general budget to a special one. */
export function FillBudget({ budgetId, known, close }: FillBudgetProps) {
  const pointsName = usePointsName();
  const query = useBudgetQuery(budgetId, known);
  const [add, isAdding] = useSubmission(budgetTopUp, {
    onSuccess: showMessageAndClose(() => close(true), 'showSuccessSnackBar'),
  });
  const title = text('add_coins', pointsName);
  return (
    <AppScaffold title={title}>
      <BudgetQueryView query={query} isAllowed={canAddPoints}>
        {({ name, balance, general, payerId }) => {
          const maxPoints = formatBalance(general.balance);
          return (
            <div className={page.parts}>
              <h2 className={styles.heading} dir="auto">
                {name}
              </h2>
              <AmountForm
                label={text('how_many_points_do_you_wish_to_send', pointsName)}
                max={general.balance}
                limit={`${text('max_limit')} ${maxPoints}`}
                action={title}
                isSending={isAdding}
                onSend={(points) => add({ budgetId, budget: name, fromBudgetId: payerId, points })}
              >
                {(points) => <PointsPreview balance={balance} change={points} isAdding />}
              </AmountForm>
              <p className={styles.note}>{text('note_budget_maximum', maxPoints, pointsName)}</p>
            </div>
          );
        }}
      </BudgetQueryView>
    </AppScaffold>
  );
}
