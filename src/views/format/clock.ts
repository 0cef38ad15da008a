import { useSyncExternalStore } from 'react';
import { Observable } from '#/core/observable';

const MINUTE = 60_000;

const clockTime = new Observable(Date.now());
let subscriberCount = 0;
let interval: ReturnType<typeof setInterval> | undefined;

/** The time that all views share, so that a comment never looks older than its post. */
export const currentTime = (): number => (subscriberCount > 0 ? clockTime.value : Date.now());

export function updateClock(): void {
  clockTime.set(Date.now());
}

/** Updates the time each minute while the app is visible, and at once when it becomes visible. */
function startClock(): void {
  clearInterval(interval);
  if (subscriberCount === 0 || document.hidden) return;
  updateClock();
  interval = setInterval(updateClock, MINUTE);
}

function subscribe(listener: () => void): () => void {
  const stop = clockTime.subscribe(listener);
  subscriberCount += 1;
  if (subscriberCount === 1) {
    startClock();
    document.addEventListener('visibilitychange', startClock);
  }
  return () => {
    stop();
    subscriberCount -= 1;
    if (subscriberCount > 0) return;
    startClock();
    document.removeEventListener('visibilitychange', startClock);
  };
}

/**
 * Returns a text that depends on the time, such as an age. Re-renders the view when the text
 * changes:
 *
 *     const age = useClock(() => relativeTimeText(post.createdAt));
 */
export const useClock = (read: () => string): string => useSyncExternalStore(subscribe, read);
