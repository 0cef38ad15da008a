import { isSecretKey, MASK, maskSecrets } from '#/core/maskSecrets';
import { print } from '#/core/records/printing';
import { flushLog, logWhenIdle } from './deferredLog';

interface ErrorDetails {
  readonly error?: unknown;
  /** The name of the class or module that logs the error. */
  readonly name?: string;
}

/** Writes the app's log to the console. All secrets are masked. */
export const AppLogger = {
  /**
   * Logs a message when the browser is idle. To save time, it can be a function, but only if its
   * result can't change until then.
   */
  info(message: unknown, tag: string): void {
    logWhenIdle(() => {
      const line = typeof message === 'function' ? message() : message;
      console.info(withTag(tag, `💡 ${print(line)}`));
    });
  },

  error(message: unknown, { error, name = '' }: ErrorDetails = {}): void {
    flushLog();
    const line = withTag(name, `💢 ${print(message)}`);
    console.error(error === undefined ? line : `${line}\n${describeError(error)}`);
  },

  prettyJson(map: Readonly<Record<string, unknown>>): string {
    const maskValue = (key: string, value: unknown) =>
      isSecretKey(key) && value !== null && value !== undefined ? MASK : value;
    return maskSecrets(JSON.stringify(map, maskValue, 4));
  },
};

function withTag(name: string, line: string): string {
  return name ? `[${name}] ${line}` : line;
}

function describeError(error: unknown): string {
  return maskSecrets(error instanceof Error ? (error.stack ?? String(error)) : print(error));
}
