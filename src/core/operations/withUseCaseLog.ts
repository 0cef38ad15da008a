import { toAppException } from '#/core/failures/uncaughtException';
import { AppLogger } from '#/core/logging/appLogger';
import { print } from '#/core/records/printing';

/**
 * Wraps a function: logs its input, output and errors under this name, and throws only
 * `AppException`s.
 */
export function withUseCaseLog<O, I = void>(name: string, execute: (input: I) => Promise<O>) {
  const format = (step: string, value: unknown) => `FutureUseCase ${step}: ${print(value)}`;
  return async (input: I): Promise<O> => {
    AppLogger.info(() => format('Input', input), name);
    try {
      const output = await execute(input);
      AppLogger.info(() => format('Output', output), name);
      return output;
    } catch (error) {
      AppLogger.error(format('Error', error), { name });
      throw toAppException(error);
    }
  };
}
