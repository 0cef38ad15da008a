const queue: (() => void)[] = [];
let isScheduled = false;

/**
 * Writes a line when the browser is idle, because printing the data of a feed takes longer than a
 * frame. Writes it immediately if the browser has no `requestIdleCallback`.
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

/**
 * Writes lines until the browser needs the time. Writing all of them at once would block scrolling.
 */
function writeSome(deadline: IdleDeadline): void {
  isScheduled = false;
  try {
    do queue.shift()?.();
    while (queue.length > 0 && deadline.timeRemaining() > 0);
  } finally {
    writeWhenIdle();
  }
}

/** Writes all pending lines now, for example before an error, to preserve the order. */
export function flushLog(): void {
  for (const write of queue.splice(0)) write();
}

globalThis.addEventListener?.('pagehide', flushLog);
