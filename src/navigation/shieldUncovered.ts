import type { Observable } from '#/core/observable';
import { SECOND_TAP_MILLISECONDS } from '#/views/popup/useArrival';
import styles from './shieldUncovered.module.css';

/**
 * Ignores the second tap of a double tap that has closed a sheet or dialog. It would hit the page below.
 */
export function shieldUncovered(open: Observable<readonly unknown[]>): () => void {
  let latestPress: PointerEvent | undefined;
  const follow = (event: PointerEvent) => {
    latestPress = event;
  };
  let before = open.value;
  const unsubscribe = open.subscribe(() => {
    const hasClosed = before.some((popup) => !open.value.includes(popup));
    before = open.value;
    if (hasClosed && latestPress) blockTapsAt(latestPress, SECOND_TAP_MILLISECONDS);
  });
  addEventListener('pointerdown', follow, true);
  return () => {
    unsubscribe();
    removeEventListener('pointerdown', follow, true);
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
  const shield = document.createElement('div');
  shield.className = styles.shield ?? '';
  container.append(shield);
  const { left, top } = shield.getBoundingClientRect();
  shield.style.translate = `${clientX - left}px ${clientY - top}px`;
  setTimeout(() => shield.remove(), milliseconds);
}
