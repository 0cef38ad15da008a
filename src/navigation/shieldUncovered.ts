import type { Observable } from '#/core/observable';
import { SECOND_TAP_MILLISECONDS } from '#/views/popup/useArrival';
import styles from './shieldUncovered.module.css';

/**
 * The second tap of an impatient finger isn't for what has been below a sheet or a dialog: once that
 * closes, the place of the latest press is shielded for a moment.
 */
export function shieldUncovered(open: Observable<readonly unknown[]>): () => void {
  const shield = document.createElement('div');
  shield.className = styles.shield ?? '';
  let latestPress = '';
  const follow = ({ clientX, clientY }: PointerEvent) => {
    latestPress = `${clientX}px ${clientY}px`;
  };
  let before = open.value;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const unsubscribe = open.subscribe(() => {
    const hasClosed = before.some((popup) => !open.value.includes(popup));
    before = open.value;
    if (!hasClosed || !latestPress) return;
    shield.style.translate = latestPress;
    document.body.append(shield);
    clearTimeout(timer);
    timer = setTimeout(() => shield.remove(), SECOND_TAP_MILLISECONDS);
  });
  addEventListener('pointerdown', follow, true);
  return () => {
    unsubscribe();
    removeEventListener('pointerdown', follow, true);
    clearTimeout(timer);
    shield.remove();
  };
}
