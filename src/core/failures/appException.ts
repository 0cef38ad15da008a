import { enumeration, type MemberOf } from '#/core/records/enumeration';

/**
 * The source of a failure. `parse`, `remoteConfig` and `validation` aren't used at present, but
 * keep their positions and error codes.
 */
export const AppExceptionType = enumeration('AppExceptionType', [
  'remote',
  'parse',
  'remoteConfig',
  'uncaught',
  'validation',
]);
export type AppExceptionType = MemberOf<typeof AppExceptionType>;

/** A failure that the app can explain to the user. */
export abstract class AppException extends Error {
  abstract readonly type: AppExceptionType;

  /** The name of the failed action, such as "Your comment “See you”", if its page has closed. */
  subject = '';

  /**
   * Whether no message is needed, because the page shows the failure itself or the user has signed
   * out.
   */
  isHandled = false;

  /** Whether the connection failed, so that a retry may succeed. */
  get isConnectionError(): boolean {
    return false;
  }
}
