import { IonAlert } from '@ionic/react';
import { textColorOn } from '#/views/theme/contrast';
import styles from './PopupDialogView.module.css';
import { useTapDelay } from './useTapDelay';

export interface PopupDialogAction {
  readonly label: string;
  /** Fills the button; without it the label stands alone. */
  readonly color?: string;
  /** Runs once the dialog closes. */
  readonly action?: () => void;
}

interface PopupDialogViewProps {
  readonly isOpen: boolean;
  readonly title?: string;
  readonly message: string;
  readonly actions: readonly PopupDialogAction[];
  /** The dialog is closing, before the action of the pressed button runs. */
  readonly onClose: () => void;
  /** The dialog has moved out of sight. */
  readonly onClosed?: () => void;
  readonly dismissible?: boolean;
  /** A page has opened above the dialog, which waits out of sight until that closes. */
  readonly isCovered?: boolean;
}

/** A message with one full-width button below the other. A press closes exactly this dialog. */
export function PopupDialogView(props: PopupDialogViewProps) {
  const { actions, onClose } = props;
  const [acceptsTaps, onDidPresent] = useTapDelay();
  return (
    <IonAlert
      isOpen={props.isOpen}
      header={props.title || undefined}
      message={props.message}
      cssClass={styles.dialog}
      className={`${acceptsTaps ? '' : styles.arriving} ${props.isCovered ? 'overlay-hidden' : ''}`}
      backdropDismiss={props.dismissible ?? true}
      buttons={actions.map(({ label, color }, index) => ({
        text: label,
        role: String(index),
        cssClass: color ? styles.filled : styles.plain,
        htmlAttributes: {
          style: {
            // From right to left the toolkit draws a line beside the last one.
            border: 0,
            ...(color && { background: color, color: textColorOn(color) }),
          },
        },
      }))}
      onDidPresent={onDidPresent}
      onWillDismiss={({ detail }) => {
        onClose();
        actions[Number(detail.role)]?.action?.();
      }}
      onDidDismiss={props.onClosed}
    />
  );
}
