import { IonAlert } from '@ionic/react';
import { textColorOn } from '#/views/theme/contrast';
import styles from './PopupDialogView.module.css';
import { useTapDelay } from './useTapDelay';

export interface PopupDialogAction {
  readonly label: string;
  /** The background color. Without it, the button has none. */
  readonly color?: string;
  /** Runs when the dialog closes. */
  readonly action?: () => void;
}

interface PopupDialogViewProps {
  readonly isOpen: boolean;
  readonly title?: string;
  readonly message: string;
  readonly actions: readonly PopupDialogAction[];
  /** Called when the dialog starts to close, before the action of the button runs. */
  readonly onClose: () => void;
  /** Called after the closing animation. */
  readonly onClosed?: () => void;
  readonly dismissible?: boolean;
  /** Hides the dialog while a page covers it. */
  readonly isCovered?: boolean;
}

/** A dialog with a message, and with buttons below each other. */
export function PopupDialogView(props: PopupDialogViewProps) {
  const { actions, onClose } = props;
  const [acceptsTaps, onDidPresent] = useTapDelay();
  return (
    <IonAlert
      isOpen={props.isOpen}
      header={props.title || undefined}
      message={props.message}
      cssClass={styles.dialog}
      className={`${acceptsTaps ? '' : styles.opening} ${props.isCovered ? 'overlay-hidden' : ''}`}
      backdropDismiss={props.dismissible ?? true}
      buttons={actions.map(({ label, color }, index) => ({
        text: label,
        role: String(index),
        cssClass: color ? styles.filled : styles.plain,
        htmlAttributes: {
          style: {
            // In right-to-left languages, Ionic adds a border to the last button.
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
