/*
 * Chooses the content of a sheet by the `kind` of its props: a question with one or two buttons, a
 * message about a lost connection, or arbitrary children under an optional handle and title. The
 * sheet itself is rendered elsewhere, so the buttons here can only ask for it to close through
 * `onClose`. Buttons with an action of their own go through one helper, which runs the action
 * first and then closes.
 */
import { IonButton } from '@ionic/react';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { PaperBoat } from '#/views/art/PaperBoat';
import styles from './PopupSheetView.module.css';
import { SheetDragHandle } from './SheetDragHandle';

interface AlertSheet {
  readonly kind: 'alert';
  readonly title?: string;
  readonly message?: string;
  readonly mainButtonTitle?: string;
  /** Only closes the sheet. */
  readonly secondButtonTitle?: string;
  readonly onPositivePressed?: () => void;
}

interface ContentSheet {
  readonly kind: 'content';
  readonly title?: string;
  /**
   * Only an explicit `false` hides the handle. When this is left out, the handle is shown.
   */
  readonly showTopBar?: boolean;
  readonly children: ReactNode;
}

interface NoInternetSheet {
  readonly kind: 'noInternet';
  /** What it is about. */
  readonly title?: string;
  /**
   * The paragraph is rendered even without a message, unlike the one in an alert.
   */
  readonly message?: string;
  readonly mainButtonTitle?: string;
  readonly onPositivePressed?: () => void;
  /** Offers to send once more what may still arrive. */
  readonly onSendAgain?: () => void;
  /**
   * Has an effect only together with `onSendAgain`, because the button is missing without it.
   */
  readonly sendAgainTitle?: string;
}

/**
 * The intersection adds `onClose` to each member of the union, so `kind` still narrows the props
 * in the switch.
 */
type PopupSheetViewProps = (AlertSheet | ContentSheet | NoInternetSheet) & {
  /** Closes this sheet and nothing else. */
  readonly onClose: () => void;
};

/** What stands in a sheet that the navigator opens: a question, any content, or the lost network. */
export function PopupSheetView(props: PopupSheetViewProps) {
  // The cases cover every `kind`. A new one needs its own case here, or the function would return
  // nothing for it.
  switch (props.kind) {
    case 'alert':
      return <Question {...props} />;
    case 'noInternet':
      return <LostNetwork {...props} />;
    case 'content':
      return (
        <>
          {props.showTopBar !== false && <SheetDragHandle />}
          {props.title && <h2 className={styles.title}>{props.title}</h2>}
          {props.children}
        </>
      );
  }
}

/**
 * The part of the props that the alert and the lost connection share, so that both can be passed
 * to `actAndClose` whole.
 */
interface Confirmation {
  readonly onPositivePressed?: () => void;
  readonly onClose: () => void;
}

/** The sheet closes whatever the action did. */
function actAndClose({ onPositivePressed, onClose }: Confirmation) {
  try {
    // The action runs while the sheet is still open. It isn't awaited, so the sheet doesn't wait
    // for asynchronous work.
    onPositivePressed?.();
  } finally {
    // An error from the action still reaches the caller, but only after the sheet was told to
    // close.
    onClose();
  }
}

function Question(props: AlertSheet & Confirmation) {
  return (
    <div className={styles.question}>
      {props.title && <h2 className={styles.title}>{props.title}</h2>}
      {props.message && (
        <p className={styles.message} dir="auto">
          {props.message}
        </p>
      )}
      <div className={styles.buttons}>
        {props.secondButtonTitle && (
          <IonButton expand="block" fill="outline" onClick={props.onClose}>
            {props.secondButtonTitle}
          </IonButton>
        )}
        <IonButton expand="block" color="danger" onClick={() => actAndClose(props)}>
          {props.mainButtonTitle || text('ok')}
        </IonButton>
      </div>
    </div>
  );
}

/**
 * Both buttons use `actAndClose`. The one for sending again passes a copy of the props in which
 * `onSendAgain` takes the place of `onPositivePressed`, so a press runs one of the two actions,
 * not both.
 */
function LostNetwork(props: NoInternetSheet & Confirmation) {
  return (
    <>
      <SheetDragHandle />
      <div className={styles.lost}>
        <PaperBoat />
        {props.title && (
          <h2 className={styles.subject} dir="auto">
            {props.title}
          </h2>
        )}
        <p className={styles.message} dir="auto">
          {props.message}
        </p>
        {props.onSendAgain && (
          <IonButton
            expand="block"
            fill="outline"
            className={styles.wide}
            onClick={() => actAndClose({ ...props, onPositivePressed: props.onSendAgain })}
          >
            {props.sendAgainTitle || text('send_again')}
          </IonButton>
        )}
        <IonButton expand="block" className={styles.wide} onClick={() => actAndClose(props)}>
          {props.mainButtonTitle || text('try_again')}
        </IonButton>
      </div>
    </>
  );
}
