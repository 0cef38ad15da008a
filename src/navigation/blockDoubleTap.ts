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
    if (hasClosed && latestPress) blockTapsAt(latestPress, SECOND_TAP_MILLISECONDS);
  });
  addEventListener('pointerdown', savePress, true);
  return () => {
    unsubscribe();
    removeEventListener('pointerdown', savePress, true);
  };
}

export interface Point {
  readonly clientX: number;
  readonly clientY: number;
}

/** Covers a point with an invisible element. Inside a scrolling element, the user can still scroll there. */
export function blockTapsAt(
  { clientX, clientY }: Point,
  milliseconds: number,
  container: Element = document.body,
): void {
  const blocker = document.createElement('div');
  blocker.className = styles.blocker ?? '';
  container.append(blocker);
  const { left, top } = blocker.getBoundingClientRect();
  blocker.style.translate = `${clientX - left}px ${clientY - top}px`;
  setTimeout(() => blocker.remove(), milliseconds);
}
