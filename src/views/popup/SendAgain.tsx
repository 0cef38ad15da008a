import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { Spinner } from '#/views/loading/Spinner';
import styles from './PopupSheets.module.css';
import { useCurrentHint } from './useCurrentHint';

export interface SendAgainProps {
  /** The label of the button. Defaults to "Send Again". */
  readonly sendAgainTitle?: string;
  readonly onSendAgainPressed: () => void;
  /** Loads information that the user needs for the decision, such as the current balance. */
  readonly loadHint?: () => Promise<string>;
  /** Returns `false` if the sheet was already closed. */
  readonly onClose: () => unknown;
}

/** A button that sends something again, although the first attempt may still arrive. */
export function SendAgain(props: SendAgainProps) {
  const { sendAgainTitle, onSendAgainPressed, loadHint, onClose } = props;
  const sendAgain = () => {
    if (onClose() !== false) onSendAgainPressed();
  };
  const button = { sendAgainTitle, onClick: sendAgain };
  if (!loadHint) return <SendAgainButton {...button} />;
  return <InformedSendAgain {...button} loadHint={loadHint} />;
}

interface SendAgainButtonProps extends Pick<SendAgainProps, 'sendAgainTitle'> {
  readonly disabled?: boolean;
  readonly onClick: () => void;
}

interface InformedSendAgainProps extends SendAgainButtonProps {
  readonly loadHint: () => Promise<string>;
}

/**
 * Shows a hint with the button. If the hint has changed since, a press only updates it, and the
 * user has to press again.
 */
function InformedSendAgain({ loadHint, onClick, ...button }: InformedSendAgainProps) {
  const { hint, isRead, check } = useCurrentHint(loadHint);
  const sendAgain = async () => {
    if (await check()) onClick();
  };
  return (
    <>
      <p className={styles.hint} role="status" dir="auto">
        {hint ?? <Spinner />}
      </p>
      <SendAgainButton {...button} disabled={!isRead} onClick={sendAgain} />
    </>
  );
}

const SendAgainButton = ({ sendAgainTitle, ...button }: SendAgainButtonProps) => (
  <IonButton {...button} expand="block" fill="outline" className={styles.wide}>
    {sendAgainTitle || text('send_again')}
  </IonButton>
);
