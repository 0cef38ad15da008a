const waiting: (() => void)[] = [];
let isScheduled = false;

/**
 * Writes lines in their order once the browser has nothing better to do: printing what a feed brings
 * takes longer than a frame. Where there is no such moment they are written at once.
 */
export function writeLater(write: () => void): void {
  waiting.push(write);
  if (typeof requestIdleCallback === 'function') writeWhenIdle();
  else writeWaiting();
}

function writeWhenIdle(): void {
  if (isScheduled || waiting.length === 0) return;
  isScheduled = true;
  requestIdleCallback(writeSome, { timeout: 5000 });
}

/** Stops when the browser needs the time, since all lines together would block scrolling. */
function writeSome(deadline: IdleDeadline): void {
  isScheduled = false;
  try {
    do waiting.shift()?.();
    while (waiting.length > 0 && deadline.timeRemaining() > 0);
  } finally {
    writeWhenIdle();
  }
}

/** What comes before an error stands before it in the log too. */
export function writeWaiting(): void {
  for (const write of waiting.splice(0)) write();
}

globalThis.addEventListener?.('pagehide', writeWaiting);
