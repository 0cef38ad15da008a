import { AppException, AppExceptionType } from './appException';

/**
 * What was sent before has been done after all, and the user has changed it since: the changes have
 * not been sent.
 */
export class ArrivedEarlier extends AppException {
  override readonly name = 'ArrivedEarlier';
  readonly type = AppExceptionType.remote;
}
