import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import type { NominationDetailsDomain } from '#/models/awards/records';
import { ActionBar } from '#/views/frame/ActionBar';
import { openDecision } from './openDecision';

export const DecisionBar = ({ nomination }: { readonly nomination: NominationDetailsDomain }) => (
  <ActionBar>
    <IonButton
      expand="block"
      fill="outline"
      color="danger"
      onClick={() => openDecision('reject', nomination)}
    >
      {text('decline')}
    </IonButton>
    <IonButton expand="block" onClick={() => openDecision('approve', nomination)}>
      {text('approve')}
    </IonButton>
  </ActionBar>
);
