const queue: (() => void)[] = [];
let isScheduled = false;

/**
 * Writes lines in their order once the browser has nothing better to do: printing what a feed brings
 * takes longer than a frame. Where there is no such moment they are written at once.
 */
export function logWhenIdle(write: () => void): void {
  queue.push(write);
  if (typeof requestIdleCallback === 'function') writeWhenIdle();
  else flushLog();
}

function writeWhenIdle(): void {
  if (isScheduled || queue.length === 0) return;
  isScheduled = true;
  requestIdleCallback(writeSome, { timeout: 5000 });
}

/** Stops when the browser needs the time, since all lines together would block scrolling. */
function writeSome(deadline: IdleDeadline): void {
  isScheduled = false;
  try {
    do queue.shift()?.();
    while (queue.length > 0 && deadline.timeRemaining() > 0);
  } finally {
    writeWhenIdle();
  }
}

/** What comes before an error stands before it in the log too. */
export function flushLog(): void {
  for (const write of queue.splice(0)) write();
}

globalThis.addEventListener?.('pagehide', flushLog);
