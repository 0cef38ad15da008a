import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { useDraftState } from '#/core/outbox/useDraft';
import { useSubscription } from '#/core/state/useSubscription';
import { text } from '#/messages/text';
import { nominationUpdates } from '#/models/awards/nominationUpdates';
import type { NominationDetailsDomain } from '#/models/awards/records';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import type { Choice } from '#/shared/pick/ChoiceRow';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { LoadingButton } from '#/views/input/LoadingButton';
import { ChoiceField } from './ChoiceField';
import styles from './DecisionSheet.module.css';
import { getRequiredChoice } from './decisionChoices';
import { type DecisionKind, isAlreadyDecided } from './decisions';
import { Suggestions } from './Suggestions';
import { decisionTexts } from './submissions';
import { useDecision } from './useDecision';

interface DecisionSheetProps {
  readonly kind: DecisionKind;
  readonly nomination: NominationDetailsDomain;
  readonly close: CloseFunction;
}

export function DecisionSheet({ kind, nomination, close }: DecisionSheetProps) {
  const [message, setMessage, draft] = useDraftState(`${kind} ${nomination.id}`, '');
  const [choice, setChoice] = useState<Choice>();
  const [decide, isDeciding] = useDecision({ kind, nomination, draft, close });
  useLeaveGuard((message !== '' || choice !== undefined) && !isDeciding);
  useSubscription(nominationUpdates, {
    change: (id, patch) => {
      // After the user's own decision, the sheet closes with a message.
      if (!isDeciding && id === nomination.id && isAlreadyDecided(kind, patch)) close();
    },
  });

  const requiredChoice = getRequiredChoice(kind, nomination);
  const isComplete = message !== '' && (choice !== undefined || kind === 'reject');
  return (
    <div className={styles.sheet}>
      <h2 className={styles.title}>{text(decisionTexts[kind].title)}</h2>
      <LabeledTextField
        keyboard="multiline"
        label={`${text('error_enter_reason')}*`}
        helperText={kind === 'revoke' ? text('revoke_reason_helper') : undefined}
        maxLength={1000}
        value={message}
        onChange={setMessage}
      />
      {kind !== 'revoke' && (
        <Suggestions kind={kind} nominationId={nomination.id} onPick={setMessage} />
      )}
      {requiredChoice && <ChoiceField {...requiredChoice} selected={choice} onPick={setChoice} />}
      <div className={styles.buttons}>
        <IonButton expand="block" fill="outline" onClick={() => close()}>
          {text('cancel')}
        </IonButton>
        <LoadingButton
          expand="block"
          color={kind === 'approve' ? 'primary' : 'danger'}
          disabled={!isComplete}
          isLoading={isDeciding}
          onClick={() => decide(message, choice?.id)}
        >
          {text(decisionTexts[kind].confirmLabel)}
        </LoadingButton>
      </div>
    </div>
  );
}
