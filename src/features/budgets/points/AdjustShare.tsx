import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { addPoints } from '#/models/points/operations';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { ShareFrame } from '../coOwner/ShareFrame';
import { firstNameOf, shared, shareIn } from '../coOwner/share';
import { AmountForm } from './AmountForm';
import styles from './PointsPage.module.css';
import { PointsSum } from './PointsSum';
import { usePointsMove } from './usePointsMove';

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
  const { budgetId, payerId } = budget;
  const own = ({ balance }: OpenBudget) => balance;
  const theirs = (now: OpenBudget) => shareIn(now, entityId)?.balance ?? 0;
  const [adjust, progress] = usePointsMove({
    budgetId: String(budgetId),
    name: `points ${isAdd ? 'for' : 'from'} ${entityId} of`,
    send: (points) =>
      run(addPoints, {
        budgetId,
        fromBudgetId: payerId,
        points: isAdd ? points : -points,
        entityId,
        userId: entityUser.employeeUserId,
      }),
    from: isAdd ? own : theirs,
    to: isAdd ? theirs : own,
    after: (before, points) => shared(before, entityId, isAdd ? points : -points),
    onMoved: () => close(true),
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
        {...progress}
        onSend={adjust}
      >
        {(points) => <PointsSum balance={share.balance} change={points} isAdding={isAdd} />}
      </AmountForm>
    </div>
  );
}
