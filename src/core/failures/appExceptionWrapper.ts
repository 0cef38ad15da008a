import { print } from '#/core/records/printing';
import type { AppException } from './appException';

/** Completed once the user has answered. */
export class Completer {
  #complete: () => void = () => {};
  readonly done = new Promise<void>((resolve) => {
    this.#complete = resolve;
  });

  complete(): void {
    this.#complete();
  }
}

interface Details {
  readonly doOnRetry?: () => Promise<void>;
  readonly overrideMessage?: string;
}

/** A failure on its way to the page that shows it. Every report is one of its own. */
export class AppExceptionWrapper {
  readonly exceptionCompleter = new Completer();
  /** Runs the failed work again. */
  readonly doOnRetry: (() => Promise<void>) | undefined;
  readonly overrideMessage: string | undefined;

  constructor(
    readonly appException: AppException,
    { doOnRetry, overrideMessage }: Details = {},
  ) {
    this.doOnRetry = doOnRetry;
    this.overrideMessage = overrideMessage;
  }

  toString(): string {
    const fields = ['appException', 'exceptionCompleter', 'doOnRetry', 'overrideMessage'] as const;
    const printed = fields.map((name) => `${name}: ${print(this[name])}`);
    return `AppExceptionWrapper(${printed.join(', ')})`;
  }
}
