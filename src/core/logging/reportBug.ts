/**
 * Hands an unexpected error to the guard that start-up puts around the app, as if it were uncaught: there
 * it is logged and recorded. The code that met it goes on.
 */
export function reportBug(error: unknown): void {
  const report =
    globalThis.reportError ??
    (() => {
      throw error;
    });
  queueMicrotask(() => report(error));
}
