import { IonToast } from '@ionic/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { text } from '#/messages/text';
import { readingTime } from './readingTime';
import styles from './SnackBar.module.css';
import { toastOffset } from './toastOffset';
import { usePageVisible } from './usePageVisible';

interface SnackBarProps {
  readonly kind: 'error' | 'success' | 'neutral' | 'toast';
  readonly message: string;
  readonly hasCloseButton?: boolean;
  /**
   * Delays the toast, usually until a page has closed. Otherwise the toast would be positioned
   * above the bar of that page.
   */
  readonly showAfter?: Promise<unknown>;
  /** Called when the user can see the message, and again when they return to the app. */
  readonly onVisible?: () => void;
  readonly onClosed: () => void;
}

/**
 * A toast that stays until the user had time to read it, not counting the time while the app is
 * hidden. Set a different `key` for each message.
 */
export function SnackBar(props: SnackBarProps) {
  const { kind, message, hasCloseButton, showAfter, onVisible, onClosed } = props;
  const [isReady, setReady] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const isPageVisible = usePageVisible();
  const isVisible = isReady && isPageVisible;
  const isOpen = !useIsRead(message, isVisible && !isHeld) && isReady;
  const offset = useToastOffset(isOpen);
  const present = useEffectEvent(async () => {
    await showAfter;
    setReady(true);
  });
  useEffect(() => {
    if (isPageVisible) void present();
  }, [isPageVisible]);
  const reportVisible = useEffectEvent(() => onVisible?.());
  useEffect(() => {
    if (isVisible) reportVisible();
  }, [isVisible]);
  return (
    <IonToast
      isOpen={isOpen}
      style={{
        height: `calc(100% - ${offset}px)`,
        '--ion-safe-area-bottom': offset ? '0px' : undefined,
      }}
      message={message}
      swipeGesture="vertical"
      buttons={hasCloseButton ? [closeButton()] : undefined}
      cssClass={[styles.bar ?? '', styles[kind] ?? '']}
      // Keep the toast open while the user points at it. If it appears below a resting mouse,
      // the event has no movement.
      onPointerMove={({ movementX, movementY }) => setHeld(movementX !== 0 || movementY !== 0)}
      onPointerDown={() => setHeld(true)}
      onPointerLeave={() => setHeld(false)}
      // Wait until Ionic has moved the element back to its parent. Unmounting it earlier would
      // remove the page, too.
      onDidDismiss={({ target }) => {
        finishSwipeAnimation(target as Element);
        setTimeout(onClosed);
      }}
    />
  );
}

/** Whether the user had time to read the message. An interruption restarts that time. */
function useIsRead(message: string, isReading: boolean): boolean {
  const [isRead, setRead] = useState(false);
  useEffect(() => {
    if (!isReading) return;
    const timer = setTimeout(setRead, readingTime(message), true);
    return () => clearTimeout(timer);
  }, [isReading, message]);
  return isRead;
}

/**
 * Cancels the animation of a swipe. Ionic only pauses it, which would keep the element in memory.
 */
function finishSwipeAnimation({ shadowRoot }: Element): void {
  for (const animation of shadowRoot?.getAnimations() ?? []) animation.cancel();
}

const closeButton = () => ({
  text: '✕',
  role: 'cancel',
  htmlAttributes: { 'aria-label': text('close') },
});

/**
 * Returns the space below the toast in pixels. Updates it when a sheet or page opens or closes, and when the
 * focus moves, because the bar with the focused field may grow.
 */
function useToastOffset(isOpen: boolean): number {
  const [offset, setOffset] = useState(0);
  useEffect(() => {
    if (!isOpen) return;
    const measure = () => setOffset(toastOffset());
    measure();
    const eventNames = ['ionModalDidPresent', 'ionModalDidDismiss', 'ionViewDidEnter', 'focusin'];
    // Ionic's events don't bubble, so listen in the capture phase.
    for (const eventName of eventNames) document.addEventListener(eventName, measure, true);
    return () => {
      for (const eventName of eventNames) document.removeEventListener(eventName, measure, true);
    };
  }, [isOpen]);
  return offset;
}
