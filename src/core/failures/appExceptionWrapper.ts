import { print } from '#/core/records/printing';
import type { AppException } from './appException';

/** A failure with the actions that its message offers. */
export class AppExceptionWrapper {
  constructor(
    readonly appException: AppException,
    /** The caller's promise. Call `complete` when the user closes the message. */
    readonly exceptionCompleter: { complete(): void },
    readonly doOnRetry?: () => Promise<void>,
    /** Sends a submission again although the first attempt may still arrive. */
    readonly sendAnyway?: () => Promise<void>,
  ) {}

  toString(): string {
    const fields = ['appException', 'exceptionCompleter', 'doOnRetry'] as const;
    const printedFields = fields.map((name) => `${name}: ${print(this[name])}`);
    return `AppExceptionWrapper(${printedFields.join(', ')})`;
  }
}
