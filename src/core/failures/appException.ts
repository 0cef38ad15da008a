import { enumeration, type MemberOf } from '#/core/records/enumeration';

/**
 * Where a failure comes from. Nothing raises `parse`, `remoteConfig` and `validation` today; their
 * places in the list and their codes stay taken.
 */
export const AppExceptionType = enumeration('AppExceptionType', [
  'remote',
  'parse',
  'remoteConfig',
  'uncaught',
  'validation',
]);
export type AppExceptionType = MemberOf<typeof AppExceptionType>;

/** A failure that the app knows how to tell the user about. */
export abstract class AppException extends Error {
  abstract readonly type: AppExceptionType;

  /** What has failed, where the user may be doing something else by now: "Your comment “See you”". */
  subject = '';

  /** A screen has told the user in its own way, or there is nobody to tell. */
  isHandled = false;

  /** The network was missing or failed. Another attempt may well succeed. */
  get isConnectionError(): boolean {
    return false;
  }
}
