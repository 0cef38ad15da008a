import { toAppException } from '#/core/failures/uncaughtException';
import { AppLogger } from '#/core/logging/appLogger';
import { print } from '#/core/records/printing';

/**
 * A step of the app's logic under a name of its own: what goes in, what comes out and what goes wrong
 * is logged, and whatever it throws arrives as an `AppException`.
 */
export function withUseCaseLog<O, I = void>(name: string, execute: (input: I) => Promise<O>) {
  const say = (step: string, value: unknown) => `FutureUseCase ${step}: ${print(value)}`;
  return async (input: I): Promise<O> => {
    AppLogger.info(() => say('Input', input), name);
    try {
      const output = await execute(input);
      AppLogger.info(() => say('Output', output), name);
      return output;
    } catch (error) {
      AppLogger.error(say('Error', error), { name });
      throw toAppException(error);
    }
  };
}
