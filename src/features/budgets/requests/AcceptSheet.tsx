import { useId, useState } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';
import { getSelectedBudgets } from '#/models/budgets/operations';
import { ChoiceRow } from '#/shared/pick/ChoiceRow';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { QueryView } from '#/views/query/QueryView';
import { AmountForm } from '../points/AmountForm';
import { accepting } from './changes';
import type { OpenRequest } from './openRequest';
import styles from './RequestSheet.module.css';
import { answerTo, useAnswer } from './useAnswer';

/** From which budget the points come, and how many they are. */
export function AcceptSheet({ request, close }: OpenRequest) {
  const pointsName = usePointsName();
  const budgets = useQuery(getSelectedBudgets, request.budgetId, { outdatedBy: budgetUpdates });
  const [chosen, choose] = useState<number>();
  const group = useId();
  const [answer, isAnswering] = useAnswer(accepting, { request, close });
  return (
    <div className={styles.sheet}>
      <h2 className={styles.title}>{text('accept_budget_request')}</h2>
      <QueryView query={budgets}>
        {(payable) => {
          const budget = payable.find(({ budgetId }) => budgetId === chosen) ?? payable[0];
          if (!budget) return <p>{text('budget_does_not_point_share')}</p>;
          const { budgetId, name } = budget;
          const accept = (points: number) =>
            answer({ ...answerTo(request), budgetId, budget: name, points });
          return (
            <>
              <div role="radiogroup" className={`ion-content-scroll-host ${styles.budgets}`}>
                {payable.map((each) => (
                  <ChoiceRow
                    key={each.budgetId}
                    group={group}
                    name={each.name}
                    detail={`${each.balance} ${text('point_text')}`}
                    isChosen={each === budget}
                    onChoose={() => choose(each.budgetId)}
                  />
                ))}
              </div>
              <AmountForm
                label={text('how_many_coin_wish_to_send', pointsName)}
                max={budget.balance}
                limit={text('you_can_maximum_coin', formatBalance(budget.balance), budget.name)}
                action={text('send')}
                isSending={isAnswering}
                onSend={accept}
              />
            </>
          );
        }}
      </QueryView>
    </div>
  );
}
