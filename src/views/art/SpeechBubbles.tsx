/*
 * Draws two overlapping speech bubbles. The front one is painted last and holds three dots, which
 * are strokes of 0.1 units that get their visible size from the stroke style.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function SpeechBubbles() {
  return (
    <Illustration>
      <path
        className={art.blue}
        d="M78 52h38a8 8 0 0 1 8 8v22a8 8 0 0 1-8 8h-2v11L102 90H78a8 8 0 0 1-8-8V60a8 8 0 0 1 8-8Z"
      />
      <path
        className={art.paper}
        d="M46 28h44a8 8 0 0 1 8 8v24a8 8 0 0 1-8 8H62L50 80V68h-4a8 8 0 0 1-8-8V36a8 8 0 0 1 8-8Z"
      />
      <path className={art.dots} d="M56 48h.1M68 48h.1M80 48h.1" />
    </Illustration>
  );
}
