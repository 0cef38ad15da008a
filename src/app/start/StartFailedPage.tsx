import { IonButton } from '@ionic/react';
import { useResume } from '#/core/state/useResume';
import { text } from '#/messages/text';
import { PaperBoat } from '#/views/art/PaperBoat';
import { EmptyState } from '#/views/loading/EmptyState';

/**
 * Shown if the stored data can't be opened, for example on iOS before the device is first unlocked. Reloads
 * when the user opens the app again.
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
