import { useDraftState } from '#/core/changes/useDraft';
import { text } from '#/messages/text';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { WorkButton } from '#/views/input/WorkButton';
import { declining } from './changes';
import type { OpenRequest } from './openRequest';
import styles from './RequestSheet.module.css';
import { answerTo, useAnswer } from './useAnswer';

/** Declines a request, with a reason if the user wants to give one. */
export function DeclineSheet({ request, close }: OpenRequest) {
  const place = `no to request ${request.budgetRequestId}`;
  const [reason, setReason, draft] = useDraftState(place, '');
  const [answer, isDeclining] = useAnswer(declining, { request, close }, draft);
  const decline = () => answer({ ...answerTo(request), reason });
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
