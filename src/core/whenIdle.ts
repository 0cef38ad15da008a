/** Waits until the browser has nothing better to do. In a busy one this ends after three seconds. */
export function whenIdle(): Promise<void> {
  return new Promise((resolve) => {
    if (typeof requestIdleCallback !== 'function') setTimeout(resolve, 50);
    else requestIdleCallback(() => resolve(), { timeout: 3000 });
  });
}
