import { IonToast } from '@ionic/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { text } from '#/messages/text';
import { readingTime } from './readingTime';
import { roomBelow } from './roomBelow';
import styles from './SnackBar.module.css';

interface SnackBarProps {
  readonly kind: 'error' | 'success' | 'neutral' | 'toast';
  readonly message: string;
  readonly hasCross?: boolean;
  /** What it waits for: above the bar of a page that is leaving it would hang in the air. */
  readonly after?: Promise<unknown>;
  readonly onClosed: () => void;
}

/**
 * A short message that hovers over the lower edge for as long as reading it takes. Give each message a
 * `key` of its own: a new one then replaces the old one at once, instead of waiting behind it.
 */
export function SnackBar(props: SnackBarProps) {
  const { kind, message, hasCross, after, onClosed } = props;
  const [isOpen, setOpen] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const room = useRoomBelow(isOpen);
  const open = useEffectEvent(async () => {
    await after;
    setOpen(true);
  });
  useEffect(() => void open(), []);
  useEffect(() => {
    if (!isOpen || isHeld) return;
    const timer = setTimeout(() => setOpen(false), readingTime(message));
    return () => clearTimeout(timer);
  }, [isOpen, isHeld, message]);
  return (
    <IonToast
      isOpen={isOpen}
      style={{
        height: `calc(100% - ${room}px)`,
        '--ion-safe-area-bottom': room ? '0px' : undefined,
      }}
      message={message}
      swipeGesture="vertical"
      buttons={hasCross ? [cross()] : undefined}
      cssClass={[styles.bar ?? '', styles[kind] ?? '']}
      // It stays while the user points at it. The mouse may also just rest where it has come up.
      onPointerMove={({ movementX, movementY }) => setHeld(movementX !== 0 || movementY !== 0)}
      onPointerDown={() => setHeld(true)}
      onPointerLeave={() => setHeld(false)}
      // The toolkit puts the element back first: removed before that, it takes the page along.
      onDidDismiss={({ target }) => {
        endSwipe(target as Element);
        setTimeout(onClosed);
      }}
    />
  );
}

/** The toolkit leaves the animation of its gesture paused, which would keep the element in memory. */
function endSwipe({ shadowRoot }: Element): void {
  for (const animation of shadowRoot?.getAnimations() ?? []) animation.cancel();
}

const cross = () => ({
  text: '✕',
  role: 'cancel',
  htmlAttributes: { 'aria-label': text('close') },
});

/** A sheet or a page may open below the message, or close. */
function useRoomBelow(isOpen: boolean): number {
  const [room, setRoom] = useState(0);
  useEffect(() => {
    if (!isOpen) return;
    const measure = () => setRoom(roomBelow());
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
