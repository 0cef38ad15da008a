const waiting: (() => void)[] = [];

/**
 * Writes lines in their order once the browser has nothing better to do: printing what a feed brings
 * takes longer than a frame. Where there is no such moment they are written at once.
 */
export function writeLater(write: () => void): void {
  const isFirst = waiting.push(write) === 1;
  if (typeof requestIdleCallback !== 'function') writeWaiting();
  else if (isFirst) requestIdleCallback(writeWaiting, { timeout: 5000 });
}

/** What comes before an error stands before it in the log too. */
export function writeWaiting(): void {
  for (const write of waiting.splice(0)) write();
}

globalThis.addEventListener?.('pagehide', writeWaiting);
