import { AppException } from '#/core/failures/appException';
import { anything, held, typeArgument } from '#/core/records/fields';
import { union } from '#/core/records/union';

export const Result = union('Result', {
  success: { type: typeArgument(), data: anything() },
  failure: { type: typeArgument(), exception: held<AppException>() },
});

/** What a call that may fail came to; `variant` tells which. */
export type Result<T> =
  | { readonly variant: 'success'; readonly data: T }
  | { readonly variant: 'failure'; readonly exception: AppException };

/** Turns a failure that the app knows into a value. Programming errors pass through. */
export function runCatching<T>(call: () => T): Result<T> {
  try {
    return Result.success({ data: call() }) as Result<T>;
  } catch (error) {
    if (!(error instanceof AppException)) throw error;
    return Result.failure({ exception: error }) as Result<T>;
  }
}
