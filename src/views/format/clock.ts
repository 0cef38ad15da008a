import { useSyncExternalStore } from 'react';
import { Observable } from '#/core/observable';

const MINUTE = 60_000;

const time = new Observable(Date.now());
let followers = 0;
let beat: ReturnType<typeof setInterval> | undefined;

/** The same for all that shows, so that no comment is older than its post. */
export const now = (): number => (followers > 0 ? time.value : Date.now());

export function moveClock(): void {
  time.set(Date.now());
}

/** Moves the clock each minute while the app is visible, and at once when it becomes visible again. */
function keepTime(): void {
  clearInterval(beat);
  if (followers === 0 || document.hidden) return;
  moveClock();
  beat = setInterval(moveClock, MINUTE);
}

function follow(listener: () => void): () => void {
  const stop = time.subscribe(listener);
  followers += 1;
  if (followers === 1) {
    keepTime();
    document.addEventListener('visibilitychange', keepTime);
  }
  return () => {
    stop();
    followers -= 1;
    if (followers > 0) return;
    keepTime();
    document.removeEventListener('visibilitychange', keepTime);
  };
}

/**
 * What depends on the time, such as an age or the month. The view draws again when it reads otherwise:
 *
 *     const age = useClock(() => relativeTimeText(post.createdAt));
 */
export const useClock = (read: () => string): string => useSyncExternalStore(follow, read);
