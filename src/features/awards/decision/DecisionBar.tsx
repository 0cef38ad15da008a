import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { text } from '#/messages/text';
import type { NominationDetailsDomain } from '#/models/awards/records';
import { ActionBar } from '#/views/frame/ActionBar';
import { openDecision } from './openDecision';

/** What an approver can do about the nomination above. */
export function DecisionBar({ nomination }: { readonly nomination: NominationDetailsDomain }) {
  const [isSending, onSending] = useState(false);
  const open = (kind: 'approve' | 'reject') => openDecision({ kind, nomination, onSending });
  return (
    <ActionBar>
      <IonButton
        expand="block"
        fill="outline"
        color="danger"
        disabled={isSending}
        onClick={() => open('reject')}
      >
        {text('decline')}
      </IonButton>
      <IonButton expand="block" disabled={isSending} onClick={() => open('approve')}>
        {text('approve')}
      </IonButton>
    </ActionBar>
  );
}
