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
  /** Whether another message waits, so that this one closes after half of its time. */
  readonly isHurried?: boolean;
  /** What it waits for: above the bar of a page that is leaving it would hang in the air. */
  readonly showAfter?: Promise<unknown>;
  /** Called when the user can see the message, also when they return to the app. */
  readonly onVisible?: () => void;
  readonly onClosed: () => void;
}

/**
 * A short message above the lower edge. It closes when there was time to read it, not counting the time while
 * the app is hidden. Give each message its own `key`.
 */
export function SnackBar(props: SnackBarProps) {
  const { kind, message, hasCloseButton, isHurried, showAfter, onVisible, onClosed } = props;
  const [isReady, setReady] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const isPageVisible = usePageVisible();
  const isVisible = isReady && isPageVisible;
  const isOpen = !useIsRead(message, isVisible && !isHeld, isHurried) && isReady;
  const available = useToastOffset(isOpen);
  const open = useEffectEvent(async () => {
    await showAfter;
    setReady(true);
  });
  useEffect(() => {
    if (isPageVisible) void open();
  }, [isPageVisible]);
  const reportVisible = useEffectEvent(() => onVisible?.());
  useEffect(() => {
    if (isVisible) reportVisible();
  }, [isVisible]);
  return (
    <IonToast
      isOpen={isOpen}
      style={{
        height: `calc(100% - ${available}px)`,
        '--ion-safe-area-bottom': available ? '0px' : undefined,
      }}
      message={message}
      swipeGesture="vertical"
      buttons={hasCloseButton ? [closeButton()] : undefined}
      cssClass={[styles.bar ?? '', styles[kind] ?? '']}
      // It stays while the user points at it. The mouse may also just rest where it has come up.
      onPointerMove={({ movementX, movementY }) => setHeld(movementX !== 0 || movementY !== 0)}
      onPointerDown={() => setHeld(true)}
      onPointerLeave={() => setHeld(false)}
      // The toolkit puts the element back first: removed before that, it takes the page along.
      onDidDismiss={({ target }) => {
        finishSwipeAnimation(target as Element);
        setTimeout(onClosed);
      }}
    />
  );
}

/** Whether there was time to read the message. An interruption starts that time again. */
function useIsRead(message: string, isReading: boolean, isHurried = false): boolean {
  const [isHalfRead, setHalfRead] = useState(false);
  const [isRead, setRead] = useState(false);
  useEffect(() => {
    if (!isReading) return;
    const time = readingTime(message);
    const timers = [setTimeout(setHalfRead, time / 2, true), setTimeout(setRead, time, true)];
    return () => timers.forEach(clearTimeout);
  }, [isReading, message]);
  useEffect(() => {
    if (isHalfRead && isHurried && isReading) setRead(true);
  }, [isHalfRead, isHurried, isReading]);
  return isRead;
}

/** The toolkit leaves the animation of its gesture paused, which would keep the element in memory. */
function finishSwipeAnimation({ shadowRoot }: Element): void {
  for (const animation of shadowRoot?.getAnimations() ?? []) animation.cancel();
}

const closeButton = () => ({
  text: '✕',
  role: 'cancel',
  htmlAttributes: { 'aria-label': text('close') },
});

/** A sheet or a page may open below the message, or close. */
function useToastOffset(isOpen: boolean): number {
  const [room, setRoom] = useState(0);
  useEffect(() => {
    if (!isOpen) return;
    const measure = () => setRoom(toastOffset());
    measure();
    const changes = ['ionModalDidPresent', 'ionModalDidDismiss', 'ionViewDidEnter'];
    // What happens to a page doesn't bubble up from there.
    for (const change of changes) document.addEventListener(change, measure, true);
    return () => {
      for (const change of changes) document.removeEventListener(change, measure, true);
    };
  }, [isOpen]);
  return room;
}
