import { isSecretKey, MASK, maskSecrets } from '#/core/maskSecrets';
import { print } from '#/core/records/printing';
import { flushLog, logWhenIdle } from './deferredLog';

interface ErrorDetails {
  readonly error?: unknown;
  /** The type that writes the line. */
  readonly name?: string;
}

/** Every diagnostic line of the app, in the developer's console. No secret gets there in the clear. */
export const AppLogger = {
  /** The message may be a function that prints what can't change any more, such as a record. */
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

  /** The JSON text of a request or reply, indented by four blanks. */
  prettyJson(map: Readonly<Record<string, unknown>>): string {
    const masked = (key: string, value: unknown) =>
      isSecretKey(key) && value !== null && value !== undefined ? MASK : value;
    return maskSecrets(JSON.stringify(map, masked, 4));
  },
};

function withTag(name: string, line: string): string {
  return name ? `[${name}] ${line}` : line;
}

function describeError(error: unknown): string {
  return maskSecrets(error instanceof Error ? (error.stack ?? String(error)) : print(error));
}
