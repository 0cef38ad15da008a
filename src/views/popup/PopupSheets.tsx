/*
 * Provides three contents for a sheet: arbitrary children, a question to confirm, and a failed
 * request with a retry. None of them holds state or opens the sheet; they report through
 * callbacks, and the owner closes it in `onClose`. The main buttons run their action before
 * closing, while `SendAgain` closes first and skips its action if the sheet was already closed.
 */
import { IonButton } from '@ionic/react';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { PaperBoat } from '#/views/art/PaperBoat';
import styles from './PopupSheets.module.css';
import { SendAgain, type SendAgainProps } from './SendAgain';
import { SheetDragHandle } from './SheetDragHandle';

interface ContentSheetProps {
  readonly title?: string;
  /**
   * Defaults to true, so a sheet without a handle has to pass `false`.
   */
  readonly hasDragHandle?: boolean;
  readonly children: ReactNode;
}

export const ContentSheet = ({ title, hasDragHandle = true, children }: ContentSheetProps) => (
  <>
    {hasDragHandle && <SheetDragHandle />}
    {title && <h2 className={styles.title}>{title}</h2>}
    {children}
  </>
);

/** Returns a function that runs the action and closes the sheet, even if the action throws. */
function closeAfter(onClose: () => void, action?: () => void) {
  // The handler takes no arguments, so the click event isn't passed on to the action or to
  // `onClose`.
  return () => {
    try {
      // Without an action, the button just closes the sheet. A promise that the action returns
      // isn't awaited.
      action?.();
    } finally {
      // Runs before an error from the action travels on; the error isn't swallowed.
      onClose();
    }
  };
}

interface ConfirmationSheetProps {
  readonly title?: string;
  readonly message?: string;
  readonly mainButtonTitle?: string;
  /** The label of the button that only closes the sheet. */
  readonly secondButtonTitle?: string;
  /**
   * Runs only for the main button. The second button calls `onClose` directly.
   */
  readonly onPositivePressed?: () => void;
  readonly onClose: () => void;
}

export const ConfirmationSheet = (props: ConfirmationSheetProps) => (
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
      <IonButton
        expand="block"
        color="danger"
        onClick={closeAfter(props.onClose, props.onPositivePressed)}
      >
        {props.mainButtonTitle || text('ok')}
      </IonButton>
    </div>
  </div>
);

/**
 * `Partial` makes sending again optional: its button appears only with `onSendAgainPressed`.
 * `onClose` is left out of it and declared again below, because it is always required.
 */
interface RetrySheetProps extends Partial<Omit<SendAgainProps, 'onClose'>> {
  /** The name of the failed action or submission. */
  readonly title?: string;
  readonly message?: string;
  /** The label of the button that retries. Defaults to "Try Again". */
  readonly retryTitle?: string;
  readonly onRetryPressed?: () => void;
  /**
   * Its result matters only to `SendAgain`, where `false` stops the action. The retry button
   * ignores it, as its action has already run by then.
   */
  readonly onClose: SendAgainProps['onClose'];
}

/** Reports a failed request and lets the user try again. */
export const RetrySheet = (props: RetrySheetProps) => (
  <>
    <SheetDragHandle />
    <div className={styles.failure}>
      <PaperBoat />
      {props.title && (
        <h2 className={styles.subject} dir="auto">
          {props.title}
        </h2>
      )}
      <p className={styles.message} dir="auto">
        {props.message}
      </p>
      {props.onSendAgainPressed && (
        <SendAgain {...props} onSendAgainPressed={props.onSendAgainPressed} />
      )}
      <IonButton
        expand="block"
        className={styles.wide}
        onClick={closeAfter(props.onClose, props.onRetryPressed)}
      >
        {props.retryTitle || text('try_again')}
      </IonButton>
    </div>
  </>
);
