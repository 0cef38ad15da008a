/** Waits until the browser is idle, for at most 3 seconds. */
export function whenIdle(): Promise<void> {
  return new Promise((resolve) => {
    if (typeof requestIdleCallback !== 'function') setTimeout(resolve, 50);
    else requestIdleCallback(() => resolve(), { timeout: 3000 });
  });
}
