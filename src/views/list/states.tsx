import { IonButton, IonSpinner } from '@ionic/react';
import { useRetryTogether } from '#/core/state/retryTogether';
import { text } from '#/messages/text';
import { AppMark } from '#/views/art/AppLogo';
import { Magnifier } from '#/views/art/Magnifier';
import { Signpost } from '#/views/art/Signpost';
import { EmptyState } from '#/views/loading/EmptyState';
import styles from './states.module.css';

/** What a list can say besides its items. */

export function PageLoadingIndicator() {
  return (
    <div className={styles.state} role="status" aria-label={text('please_wait')}>
      <IonSpinner name="crescent" color="primary" aria-hidden="true" />
    </div>
  );
}

export function FirstPageError({ onRetry }: { readonly onRetry: () => void }) {
  const retry = useRetryTogether(onRetry);
  return (
    <EmptyState
      picture={<Signpost />}
      message={text('something_went_wrong')}
      action={<IonButton onClick={retry}>{text('try_again')}</IonButton>}
    />
  );
}

export function NextPageError({ onRetry }: { readonly onRetry: () => void }) {
  const retry = useRetryTogether(onRetry);
  return (
    <div className={styles.state} role="status">
      <span>{text('something_went_wrong')}</span>
      <IonButton fill="clear" onClick={retry}>
        {text('try_again')}
      </IonButton>
    </div>
  );
}

export function NoItemsFound() {
  return <EmptyState picture={<Magnifier />} message={text('no_result')} />;
}

/** In place of one item that can't be drawn. */
export function ItemFailed() {
  return <div className={styles.state}>{text('something_went_wrong')}</div>;
}

export function EndOfList() {
  return (
    <div className={styles.end}>
      <AppMark size={20} />
    </div>
  );
}
