import { useChange } from '#/core/changes/useChange';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { AppScaffold } from '#/views/frame/AppScaffold';
import page from '#/views/theme/page.module.css';
import { BudgetView } from '../BudgetView';
import { mayFill } from '../details/budgetActions';
import { useOpenBudget } from '../useOpenBudget';
import { AmountForm } from './AmountForm';
import { filling } from './changes';
import styles from './PointsPage.module.css';
import { PointsSum } from './PointsSum';

type FillBudgetProps = Pick<PageProps<'addPointsPage'>, 'budgetId' | 'known' | 'close'>;

/** Points that the user has for everyday thanks become those of a special budget. */
export function FillBudget({ budgetId, known, close }: FillBudgetProps) {
  const pointsName = usePointsName();
  const query = useOpenBudget(budgetId, known);
  const [add, isAdding] = useChange(filling, {
    done: tellAndClose(() => close(true), 'showSuccessSnackBar'),
  });
  const title = text('add_coins', pointsName);
  return (
    <AppScaffold title={title}>
      <BudgetView query={query} isAllowed={mayFill}>
        {({ name, balance, general, payerId }) => {
          const most = formatBalance(general.balance);
          return (
            <div className={page.parts}>
              <h2 className={styles.heading} dir="auto">
                {name}
              </h2>
              <AmountForm
                label={text('how_many_points_do_you_wish_to_send', pointsName)}
                max={general.balance}
                limit={`${text('max_limit')} ${most}`}
                action={title}
                isSending={isAdding}
                onSend={(points) => add({ budgetId, budget: name, fromBudgetId: payerId, points })}
              >
                {(points) => <PointsSum balance={balance} change={points} isAdding />}
              </AmountForm>
              <p className={styles.note}>{text('note_budget_maximum', most, pointsName)}</p>
            </div>
          );
        }}
      </BudgetView>
    </AppScaffold>
  );
}
