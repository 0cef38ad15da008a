import { useChange } from '#/core/changes/useChange';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { ShareFrame } from '../coOwner/ShareFrame';
import { firstNameOf } from '../coOwner/share';
import { AmountForm } from './AmountForm';
import { giving, takingBack } from './changes';
import styles from './PointsPage.module.css';
import { PointsSum } from './PointsSum';

/** Gives a co-owner more of the budget, or takes some back. */
export const AdjustShare = ({ isAdd, close, ...page }: PageProps<'addPointsPage'>) => (
  <ShareFrame {...page}>
    {(share, budget) => <ShareForm share={share} budget={budget} isAdd={isAdd} close={close} />}
  </ShareFrame>
);

interface ShareFormProps {
  readonly share: ShareBudgetCoOwnerDomain;
  readonly budget: OpenBudget;
  readonly isAdd: boolean;
  readonly close: Close<true>;
}

function ShareForm({ share, budget, isAdd, close }: ShareFormProps) {
  const pointsName = usePointsName();
  const { entityId, entityUser } = share;
  const [start, isSending] = useChange(isAdd ? giving : takingBack, {
    done: tellAndClose(() => close(true), 'showSuccessSnackBar'),
  });
  const adjust = (points: number) =>
    start({
      budgetId: String(budget.budgetId),
      budget: budget.name,
      payerId: budget.payerId,
      points,
      entityId,
      userId: entityUser.employeeUserId,
      person: entityUser.name || entityUser.email,
    });
  const max = Math.trunc(isAdd ? budget.balance : share.balance);
  const question = isAdd ? 'how_many_add_points' : 'how_many_deduct_points';
  return (
    <div className={styles.card}>
      <AmountForm
        label={text(question, pointsName, firstNameOf(share))}
        max={max}
        limit={`${text('max_limit')} ${formatBalance(max)}`}
        action={text(isAdd ? 'add_coins' : 'deduct_coins', pointsName)}
        isSending={isSending}
        onSend={adjust}
      >
        {(points) => <PointsSum balance={share.balance} change={points} isAdding={isAdd} />}
      </AmountForm>
    </div>
  );
}
