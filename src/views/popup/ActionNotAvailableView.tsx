/*
 * Fills an empty state with a fixed picture and texts that say an action is not available. Its
 * only control is a button that calls `onClose`.
 */
import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { BrowserWindow } from '#/views/art/BrowserWindow';
import { EmptyState } from '#/views/loading/EmptyState';

export const ActionNotAvailableView = ({ onClose }: { readonly onClose: () => void }) => (
  <EmptyState
    picture={<BrowserWindow />}
    title={text('action_not_available_title')}
    message={text('action_not_available_sub_title')}
    action={
      <IonButton fill="clear" onClick={onClose}>
        {text('close')}
      </IonButton>
    }
  />
);
