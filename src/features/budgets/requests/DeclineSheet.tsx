import { run } from '#/core/operations/run';
import { useKeptState } from '#/core/session/useKept';
import { text } from '#/messages/text';
import { declineBudgetRequest } from '#/models/budgets/operations';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { WorkButton } from '#/views/input/WorkButton';
import type { OpenRequest } from './openRequest';
import styles from './RequestSheet.module.css';
import { useAnswer } from './useAnswer';

/** Declines a request, with a reason if the user wants to give one. */
export function DeclineSheet({ request, close }: OpenRequest) {
  const requestId = request.budgetRequestId;
  const place = `no to request ${requestId}`;
  const [reason, setReason] = useKeptState(place, '');
  const decide = () => run(declineBudgetRequest, { requestId, reason });
  const [decline, isDeclining] = useAnswer(request, close, decide, place);
  useLeaveQuestion(reason !== '' && !isDeclining);
  return (
    <div className={styles.sheet}>
      <h2 className={styles.title}>{text('decline_budget_request')}</h2>
      <LabeledTextField
        label={text('please_add_reason_for_declining')}
        keyboard="multiline"
        maxLength={250}
        showCounter
        value={reason}
        onChange={setReason}
      />
      <WorkButton expand="block" color="danger" isRunning={isDeclining} onClick={() => decline()}>
        {text('decline')}
      </WorkButton>
    </div>
  );
}
