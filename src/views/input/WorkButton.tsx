import { IonButton } from '@ionic/react';
import type { ComponentProps } from 'react';
import { Spinner } from '#/views/loading/Spinner';
import styles from './WorkButton.module.css';

interface WorkButtonProps extends ComponentProps<typeof IonButton> {
  /** The work that the button has set off is not over yet. */
  readonly isRunning: boolean;
}

/**
 * A button for what takes its time: the spinner stands in it, and its size stays.
 *
 *     const [send, isSending] = useWork(() => run(sendWish, wish));
 *     <WorkButton isRunning={isSending} onClick={() => send()}>{text('send')}</WorkButton>
 */
export function WorkButton({ isRunning, children, ...button }: WorkButtonProps) {
  return (
    <IonButton
      {...button}
      aria-busy={isRunning}
      className={`${button.className ?? ''} ${isRunning ? styles.running : ''}`}
    >
      <span className={styles.label}>{children}</span>
      {isRunning && <Spinner className={styles.spinner} />}
    </IonButton>
  );
}
