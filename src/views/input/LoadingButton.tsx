import { IonButton } from '@ionic/react';
import type { ComponentProps } from 'react';
import { Spinner } from '#/views/loading/Spinner';
import styles from './LoadingButton.module.css';

interface LoadingButtonProps extends ComponentProps<typeof IonButton> {
  /** The work that the button has set off is not over yet. */
  readonly isLoading: boolean;
}

/**
 * A button for what takes its time: the spinner stands in it, and its size stays.
 *
 *     const [send, isSending] = useAsyncAction(() => run(sendWish, wish));
 *     <LoadingButton isLoading={isSending} onClick={() => send()}>{text('send')}</WorkButton>
 */
export function LoadingButton({ isLoading, children, ...button }: LoadingButtonProps) {
  return (
    <IonButton
      {...button}
      aria-busy={isLoading}
      className={`${button.className ?? ''} ${isLoading ? styles.running : ''}`}
    >
      <span className={styles.label}>{children}</span>
      {isLoading && <Spinner className={styles.spinner} />}
    </IonButton>
  );
}
