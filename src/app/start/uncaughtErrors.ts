import { crashReports } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';

/** The last net below the app: uncaught errors are logged and reported, and the app goes on. */
export function watchUncaughtErrors(): void {
  addEventListener('error', ({ error, message }) => {
    if (!isHarmlessError(message)) reportError(error ?? message);
  });
  addEventListener('unhandledrejection', ({ reason }) => reportError(reason));
}

/** Not an error: sizes that change while lists are measured are told in the next frame. */
const isHarmlessError = (message: string) => message.startsWith('ResizeObserver loop');

export function reportError(error: unknown): void {
  AppLogger.error(error, { name: 'Uncaught exception', error });
  crashReports()
    .record(error)
    .catch(() => {});
}

/** A step that the app can do without. */
export async function runOptionalStep(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    reportError(error);
  }
}
