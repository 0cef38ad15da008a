import { IonButton } from '@ionic/react';
import { useResume } from '#/core/state/useResume';
import { text } from '#/messages/text';
import { PaperBoat } from '#/views/art/PaperBoat';
import { EmptyState } from '#/views/loading/EmptyState';

/**
 * The device has refused the app its stores. An iPhone does so before it is unlocked for the first time:
 * who opens the app then finds it starting anew.
 */
export function StartFailedPage() {
  useResume(() => location.reload());
  return (
    <EmptyState
      picture={<PaperBoat />}
      message={text('something_went_wrong')}
      action={<IonButton onClick={() => location.reload()}>{text('try_again')}</IonButton>}
    />
  );
}
