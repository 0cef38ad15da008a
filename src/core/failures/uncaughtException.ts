import { print } from '#/core/records/printing';
import { AppException, AppExceptionType } from './appException';

/** Any other error, on its way through code that handles app failures. */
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

/** An app failure as it is, everything else wrapped as one. */
export function toAppException(error: unknown): AppException {
  return error instanceof AppException ? error : new UncaughtException(error);
}
