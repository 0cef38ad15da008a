/*
 * Chooses the text that a user sees for a failure. The checks in `map` run from the most specific
 * to the most general, and end with a general message that carries an error code.
 */
import { type AppException, AppExceptionType } from './appException';
import { ConflictException } from './conflictException';
import {
  OutcomeUnknownException,
  type SendQuestion,
  UnresolvedSubmissionException,
} from './outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from './remoteException';

type ExceptionKey =
  | SendQuestion
  | 'changed_meanwhile'
  | 'no_internet_message'
  | 'outcome_unknown'
  | 'something_went_wrong';

/** Error codes for the support, shown with failures that have no message of their own. */
const errorCodes = new Map<RemoteExceptionKind | AppExceptionType, string>([
  [AppExceptionType.uncaught, 'UE-00'],
  [RemoteExceptionKind.badCertificate, 'UE-01'],
  [RemoteExceptionKind.serverDefined, 'UE-02'],
  [RemoteExceptionKind.serverUndefined, 'UE-03'],
  [RemoteExceptionKind.cancellation, 'UE-04'],
  [RemoteExceptionKind.unknown, 'UE-05'],
  [RemoteExceptionKind.decodeError, 'UE-06'],
  [AppExceptionType.parse, 'UE-10'],
  [AppExceptionType.remoteConfig, 'UE-100'],
]);

/**
 * Returns the message for a failure. `text` is a parameter, since `core` can't import the messages.
 */
export class ExceptionMessageMapper {
  constructor(private readonly text: (key: ExceptionKey) => string) {}

  map(exception: AppException): string {
    if (!(exception instanceof RemoteException)) return this.#generalMessage(exception.type);
    // An empty server message falls through to the checks below.
    if (exception.generalServerMessage) return exception.generalServerMessage;
    // The kind of a conflict is `cancellation`, so without this check it would show the general
    // message with UE-04.
    if (exception instanceof ConflictException) return this.text('changed_meanwhile');
    // This must precede the check for `OutcomeUnknownException`, which is a superclass and would
    // hide the question.
    if (exception instanceof UnresolvedSubmissionException && exception.decision)
      return this.text(exception.decision.question);
    // An unreadable response skips 'outcome_unknown' and ends as the general message with UE-06.
    const isUnreadable = exception.kind === RemoteExceptionKind.decodeError;
    if (exception instanceof OutcomeUnknownException && !isUnreadable)
      return this.text('outcome_unknown');
    if (exception.isConnectionError) return this.text('no_internet_message');
    return this.#generalMessage(exception.kind);
  }

  #generalMessage(reason: RemoteExceptionKind | AppExceptionType): string {
    // Reasons without an entry, such as `refreshTokenFailed`, also get UE-00.
    return `${this.text('something_went_wrong')} (${errorCodes.get(reason) ?? 'UE-00'})`;
  }
}
