import { IonButton } from '@ionic/react';
import type { ComponentProps } from 'react';
import { Spinner } from '#/views/loading/Spinner';
import styles from './LoadingButton.module.css';

interface LoadingButtonProps extends ComponentProps<typeof IonButton> {
  readonly isLoading: boolean;
}

/**
 * A button that shows a spinner while its action runs:
 *
 *     const [send, isSending] = useAsyncAction(() => run(sendFeedback, message));
 *     <LoadingButton isLoading={isSending} onClick={() => send()}>{text('send')}</LoadingButton>
 */
export function LoadingButton({ isLoading, children, ...button }: LoadingButtonProps) {
  return (
    <IonButton
      {...button}
      aria-busy={isLoading}
      className={`${button.className ?? ''} ${isLoading ? styles.loading : ''}`}
    >
      <span className={styles.label}>{children}</span>
      {isLoading && <Spinner className={styles.spinner} />}
    </IonButton>
  );
}
