import { print } from '#/core/records/printing';
import type { AppException } from './appException';

/** A failure on its way to the page that shows it. Every report is one of its own. */
export class AppExceptionWrapper {
  constructor(
    readonly appException: AppException,
    /** Completed once the user has answered. */
    readonly exceptionCompleter: { complete(): void },
    /** Runs the failed work again. */
    readonly doOnRetry?: () => Promise<void>,
    /** Sends once more what may still be on its way. */
    readonly doAnyway?: () => Promise<void>,
  ) {}

  toString(): string {
    const fields = ['appException', 'exceptionCompleter', 'doOnRetry'] as const;
    const printed = fields.map((name) => `${name}: ${print(this[name])}`);
    return `AppExceptionWrapper(${printed.join(', ')})`;
  }
}
