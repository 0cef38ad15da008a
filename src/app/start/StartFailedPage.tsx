import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { PaperBoat } from '#/views/art/PaperBoat';
import { EmptyState } from '#/views/loading/EmptyState';

/** The device has refused the app its stores. */
export function StartFailedPage() {
  return (
    <EmptyState
      picture={<PaperBoat />}
      message={text('something_went_wrong')}
      action={<IonButton onClick={() => location.reload()}>{text('try_again')}</IonButton>}
    />
  );
}
