import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { useDraftState } from '#/core/changes/useDraft';
import { useFollow } from '#/core/state/useFollow';
import { text } from '#/messages/text';
import { nominationUpdates } from '#/models/awards/nominationUpdates';
import type { NominationDetailsDomain } from '#/models/awards/records';
import type { Close } from '#/navigation/pages/pageTable';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import type { Choice } from '#/shared/pick/ChoiceRow';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { WorkButton } from '#/views/input/WorkButton';
import { ChoiceField } from './ChoiceField';
import { words } from './changes';
import { choiceFor } from './choices';
import styles from './DecisionSheet.module.css';
import { type DecisionKind, isSettled } from './decisions';
import { Suggestions } from './Suggestions';
import { useDecision } from './useDecision';

interface DecisionSheetProps {
  readonly kind: DecisionKind;
  readonly nomination: NominationDetailsDomain;
  readonly close: Close;
}

/** Asks why, and for what else the decision needs. */
export function DecisionSheet({ kind, nomination, close }: DecisionSheetProps) {
  const [message, setMessage, draft] = useDraftState(`${kind} ${nomination.id}`, '');
  const [choice, setChoice] = useState<Choice>();
  const [decide, isDeciding] = useDecision({ kind, nomination, draft, close });
  useLeaveQuestion((message !== '' || choice !== undefined) && !isDeciding);
  useFollow(nominationUpdates, {
    change: (id, news) => {
      if (id === nomination.id && isSettled(kind, news)) close();
    },
  });

  const needed = choiceFor(kind, nomination);
  const isComplete = message !== '' && (choice !== undefined || kind === 'reject');
  return (
    <div className={styles.sheet}>
      <h2 className={styles.title}>{text(words[kind].title)}</h2>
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
      {needed && <ChoiceField {...needed} chosen={choice} onPick={setChoice} />}
      <div className={styles.buttons}>
        <IonButton expand="block" fill="outline" onClick={() => close()}>
          {text('cancel')}
        </IonButton>
        <WorkButton
          expand="block"
          color={kind === 'approve' ? 'primary' : 'danger'}
          disabled={!isComplete}
          isRunning={isDeciding}
          onClick={() => decide(message, choice?.id)}
        >
          {text(words[kind].confirm)}
        </WorkButton>
      </div>
    </div>
  );
}
