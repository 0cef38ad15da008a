import { useId, useState } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';
import { getSelectedBudgets } from '#/models/budgets/operations';
import type { BudgetDefaultUsersModel } from '#/models/budgets/records';
import { ChoiceRow } from '#/shared/pick/ChoiceRow';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { QueryView } from '#/views/query/QueryView';
import { AmountForm } from '../points/AmountForm';
import styles from './RequestSheet.module.css';
import type { RequestSheetProps } from './requestSheetProps';
import { pointsRequestApproval } from './submissions';
import { toRequestReference, useRequestDecision } from './useRequestDecision';

export function AcceptSheet({ request, close }: RequestSheetProps) {
  const budgets = useQuery(getSelectedBudgets, request.budgetId, { invalidatedBy: budgetUpdates });
  return (
    <div className={styles.sheet}>
      <h2 className={styles.title}>{text('accept_budget_request')}</h2>
      <QueryView query={budgets}>
        {([first, ...others]) =>
          first ? (
            <PaymentForm request={request} close={close} budgets={[first, ...others]} />
          ) : (
            <p>{text('budget_does_not_point_share')}</p>
          )
        }
      </QueryView>
    </div>
  );
}

interface PaymentFormProps extends RequestSheetProps {
  readonly budgets: readonly [BudgetDefaultUsersModel, ...BudgetDefaultUsersModel[]];
}

function PaymentForm({ request, close, budgets }: PaymentFormProps) {
  const pointsName = usePointsName();
  // If the selected budget disappears, don't select another one automatically.
  const [selectedId, select] = useState(budgets[0].budgetId);
  const budget = budgets.find(({ budgetId }) => budgetId === selectedId);
  const group = useId();
  const [submit, isSubmitting] = useRequestDecision(pointsRequestApproval, { request, close });
  const accept = (points: number) => {
    if (!budget) return;
    const { budgetId, name } = budget;
    void submit({ ...toRequestReference(request), budgetId, budget: name, points });
  };
  return (
    <>
      <div role="radiogroup" className={`ion-content-scroll-host ${styles.budgets}`}>
        {budgets.map((option) => (
          <ChoiceRow
            key={option.budgetId}
            group={group}
            name={option.name}
            detail={`${option.balance} ${text('point_text')}`}
            isChosen={option === budget}
            onChoose={() => select(option.budgetId)}
          />
        ))}
      </div>
      <AmountForm
        label={text('how_many_coin_wish_to_send', pointsName)}
        max={budget?.balance ?? 0}
        limit={
          budget
            ? text('you_can_maximum_coin', formatBalance(budget.balance), budget.name)
            : text('please_select_budget')
        }
        action={text('send')}
        isSending={isSubmitting}
        onSend={accept}
      />
    </>
  );
}
