import { IonButton } from '@ionic/react';
import type { AppException } from '#/core/failures/appException';
import { RejectedException } from '#/core/failures/rejectedException';
import { useSharedRetry } from '#/core/state/useSharedRetry';
import { text } from '#/messages/text';
import { AppSymbol } from '#/views/art/AppLogo';
import { Magnifier } from '#/views/art/Magnifier';
import { PaperBoat } from '#/views/art/PaperBoat';
import { Signpost } from '#/views/art/Signpost';
import { EmptyState } from '#/views/loading/EmptyState';
import { Spinner } from '#/views/loading/Spinner';
import styles from './listStates.module.css';

export function PageLoadingIndicator() {
  return (
    <div className={styles.state} role="status" aria-label={text('please_wait')}>
      <Spinner color="primary" aria-hidden="true" />
    </div>
  );
}

interface PageErrorProps {
  /** The cause, if it is known. Connection errors have their own message. */
  readonly failure?: AppException | undefined;
  readonly onRetry: () => void;
}

interface FirstPageErrorProps extends PageErrorProps {
  readonly retryLabel?: 'try_again' | 'retry';
}

export function FirstPageError(props: FirstPageErrorProps) {
  const { failure, onRetry, retryLabel = 'try_again' } = props;
  const retry = useSharedRetry(onRetry);
  return (
    <EmptyState
      picture={failure?.isConnectionError ? <PaperBoat /> : <Signpost />}
      message={failureReason(failure)}
      action={<IonButton onClick={retry}>{text(retryLabel)}</IonButton>}
    />
  );
}

export function NextPageError({ failure, onRetry }: PageErrorProps) {
  const retry = useSharedRetry(onRetry);
  return (
    <div className={styles.state} role="status">
      <bdi>{failureReason(failure)}</bdi>
      <IonButton fill="clear" onClick={retry}>
        {text('try_again')}
      </IonButton>
    </div>
  );
}

/** Returns the backend's reason for a rejection, or a general message. */
const failureReason = (failure?: AppException) =>
  (failure instanceof RejectedException && failure.generalServerMessage) ||
  text(failure?.isConnectionError ? 'no_internet_message' : 'something_went_wrong');

export function NoItemsFound() {
  return <EmptyState picture={<Magnifier />} message={text('no_result')} />;
}

export function ItemError() {
  return <div className={styles.state}>{text('something_went_wrong')}</div>;
}

export function EndOfList() {
  return (
    <div className={styles.end}>
      <AppSymbol size={20} />
    </div>
  );
}
