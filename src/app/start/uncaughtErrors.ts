import { crashReports } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';

export function watchUncaughtErrors(): void {
  addEventListener('error', ({ error, message }) => {
    if (!isHarmlessError(message)) reportError(error ?? message);
  });
  addEventListener('unhandledrejection', ({ reason }) => reportError(reason));
}

/** Browsers fire this error if list rows change their size while being measured. It has no effect. */
const isHarmlessError = (message: string) => message.startsWith('ResizeObserver loop');

export function reportError(error: unknown): void {
  AppLogger.error(error, { name: 'Uncaught exception', error });
  crashReports()
    .record(error)
    .catch(() => {});
}

/** Runs a step that the app can do without. Errors are only reported. */
export async function runOptionalStep(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    reportError(error);
  }
}
