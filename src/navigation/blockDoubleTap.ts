import type { Observable } from '#/core/observable';
import { SECOND_TAP_MILLISECONDS } from '#/views/popup/useTapDelay';
import styles from './blockDoubleTap.module.css';

/**
 * Ignores the second tap of a double tap that has closed a sheet or dialog. It would hit the page below.
 */
export function blockDoubleTap(openEntries: Observable<readonly unknown[]>): () => void {
  let latestPress: PointerEvent | undefined;
  const savePress = (event: PointerEvent) => {
    latestPress = event;
  };
  let previousPopups = openEntries.value;
  const unsubscribe = openEntries.subscribe(() => {
    const hasClosed = previousPopups.some((popup) => !openEntries.value.includes(popup));
    previousPopups = openEntries.value;
    if (hasClosed && latestPress) blockTapsAt(latestPress);
  });
  addEventListener('pointerdown', savePress, true);
  return () => {
    unsubscribe();
    removeEventListener('pointerdown', savePress, true);
  };
}

/** Covers a point of the screen with an invisible element. */
export function blockTapsAt({ clientX, clientY }: MouseEvent): void {
  const blocker = document.createElement('div');
  blocker.className = styles.blocker ?? '';
  blocker.style.translate = `${clientX}px ${clientY}px`;
  document.body.append(blocker);
  setTimeout(() => blocker.remove(), SECOND_TAP_MILLISECONDS);
}
