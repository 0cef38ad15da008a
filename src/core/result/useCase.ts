import { asAppException } from '#/core/failures/uncaughtException';
import { AppLogger } from '#/core/logging/appLogger';
import { print } from '#/core/records/printing';
import { tapValue } from './tapValue';

/**
 * A step of the app's logic under a name of its own: what goes in, what comes out and what goes wrong
 * is logged, and whatever it throws arrives as an `AppException`.
 */
export function futureUseCase<O, I = void>(name: string, execute: (input: I) => Promise<O>) {
  const log = linesOf('FutureUseCase', name);
  return async (input: I): Promise<O> => {
    log.input(input);
    try {
      return log.output(await execute(input));
    } catch (error) {
      throw log.failure(error);
    }
  };
}

/** The same for a step that answers at once. */
export function syncUseCase<O, I = void>(name: string, execute: (input: I) => O) {
  const log = linesOf('SyncUseCase', name);
  return (input: I): O => {
    log.input(input);
    try {
      return log.output(execute(input));
    } catch (error) {
      throw log.failure(error);
    }
  };
}

function linesOf(kind: string, name: string) {
  return {
    input: (input: unknown) => AppLogger.info(() => `${kind} Input: ${print(input)}`, name),
    output: <O>(output: O): O =>
      tapValue(output, () => AppLogger.info(() => `${kind} Output: ${print(output)}`, name)),
    failure(error: unknown) {
      AppLogger.error(`${kind} Error: ${print(error)}`, { name });
      return asAppException(error);
    },
  };
}
