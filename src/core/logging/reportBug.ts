/**
 * Reports an unexpected error to the global error handler as if it were uncaught. The handler logs
 * it, and the calling code continues.
 */
export function reportBug(error: unknown): void {
  const report =
    globalThis.reportError ??
    (() => {
      throw error;
    });
  queueMicrotask(() => report(error));
}
