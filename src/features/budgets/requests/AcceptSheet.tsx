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
import type { OpenRequest } from './openRequestSheet';
import styles from './RequestSheet.module.css';
import { pointsRequestApproval } from './submissions';
import { toRequestReference, useRequestDecision } from './useRequestDecision';

/** From which budget the points come, and how many they are. */
export function AcceptSheet({ request, close }: OpenRequest) {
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

interface PaymentFormProps extends OpenRequest {
  readonly budgets: readonly [BudgetDefaultUsersModel, ...BudgetDefaultUsersModel[]];
}

function PaymentForm({ request, close, budgets }: PaymentFormProps) {
  const pointsName = usePointsName();
  // If the selected budget disappears, no other one may take its place.
  const [selectedId, select] = useState(budgets[0].budgetId);
  const budget = budgets.find(({ budgetId }) => budgetId === selectedId);
  const group = useId();
  const [answer, isAnswering] = useRequestDecision(pointsRequestApproval, { request, close });
  const accept = (points: number) => {
    if (!budget) return;
    const { budgetId, name } = budget;
    void answer({ ...toRequestReference(request), budgetId, budget: name, points });
  };
  return (
    <>
      <div role="radiogroup" className={`ion-content-scroll-host ${styles.budgets}`}>
        {budgets.map((each) => (
          <ChoiceRow
            key={each.budgetId}
            group={group}
            name={each.name}
            detail={`${each.balance} ${text('point_text')}`}
            isChosen={each === budget}
            onChoose={() => select(each.budgetId)}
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
        isSending={isAnswering}
        onSend={accept}
      />
    </>
  );
}
