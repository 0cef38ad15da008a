import { print } from '#/core/records/printing';
import { AppException, AppExceptionType } from './appException';

/** Wraps an unexpected error, such as a bug, as an `AppException`. */
export class UncaughtException extends AppException {
  override readonly name = 'UncaughtException';
  readonly type = AppExceptionType.uncaught;

  constructor(readonly rootError: unknown) {
    super(print(rootError), { cause: rootError });
  }

  override toString(): string {
    return `rootError: ${this.message}`;
  }
}

/** Returns an `AppException` unchanged, and wraps all other errors. */
export function toAppException(error: unknown): AppException {
  return error instanceof AppException ? error : new UncaughtException(error);
}
