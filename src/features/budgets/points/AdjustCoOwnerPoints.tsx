/*
 * Moves points between a budget and the share of a co-owner. `CoOwnerQueryView` supplies the share
 * and the budget, and `isAdd` sets the direction for everything below it: the submission, the
 * limit, the texts and the preview. The amount comes from `AmountForm`, and `adjust` completes it
 * with the ids and names that the submission needs.
 */
import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import type { CloseFunction, PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { CoOwnerQueryView } from '../coOwner/CoOwnerQueryView';
import { coOwnerFirstName } from '../coOwner/findCoOwner';
import { AmountForm } from './AmountForm';
import styles from './PointsPage.module.css';
import { PointsPreview } from './PointsPreview';
import { pointsTransfer, pointsWithdrawal } from './submissions';

export const AdjustCoOwnerPoints = ({ isAdd, close, ...page }: PageProps<'addPointsPage'>) => (
  <CoOwnerQueryView {...page}>
    {(share, budget) => (
      <CoOwnerPointsForm share={share} budget={budget} isAdd={isAdd} close={close} />
    )}
  </CoOwnerQueryView>
);

interface CoOwnerPointsFormProps {
  readonly share: ShareBudgetCoOwnerDomain;
  readonly budget: OpenBudget;
  /**
   * True moves points from the budget to the co-owner, false takes them back.
   */
  readonly isAdd: boolean;
  readonly close: CloseFunction<true>;
}

function CoOwnerPointsForm({ share, budget, isAdd, close }: CoOwnerPointsFormProps) {
  const pointsName = usePointsName();
  const { entityId, entityUser } = share;
  const [start, isSending] = useSubmission(isAdd ? pointsTransfer : pointsWithdrawal, {
    onSuccess: showMessageAndClose(() => close(true), 'showSuccessSnackBar'),
  });
  // The email address stands in for a name that is missing or empty.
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
  // Adding can use up what the budget has left, deducting what the co-owner has. Cutting off the
  // fraction keeps the limit within the balance: 10.7 allows 10, while rounding would allow 11.
  const max = Math.trunc(isAdd ? budget.balance : share.balance);
  const question = isAdd ? 'how_many_add_points' : 'how_many_deduct_points';
  // The preview starts from the co-owner's balance in both directions, even though the limit for
  // adding comes from the budget.
  return (
    <div className={styles.card}>
      <AmountForm
        label={text(question, pointsName, coOwnerFirstName(share))}
        max={max}
        limit={`${text('max_limit')} ${formatBalance(max)}`}
        action={text(isAdd ? 'add_coins' : 'deduct_coins', pointsName)}
        isSending={isSending}
        onSend={adjust}
      >
        {(points) => <PointsPreview balance={share.balance} change={points} isAdding={isAdd} />}
      </AmountForm>
    </div>
  );
}
