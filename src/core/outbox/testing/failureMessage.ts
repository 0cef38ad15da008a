/*
 * Turns the report of a failed submission into plain data for the simulated users: a reason, the
 * names involved and the buttons on offer. The decision of an unresolved submission supplies the
 * question and the name of the next version; without one, the class of the failure determines the
 * reason. The simulated user later picks from the buttons, and the expectations check the reason
 * against the backend.
 */
import { ConflictException } from '#/core/failures/conflictException';
import {
  OutcomeUnknownException,
  type SendQuestion,
  UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import { RejectedException } from '#/core/failures/rejectedException';
import type { FailureReport } from '#/core/state/runGuarded';

export type Button = 'close' | 'try again' | 'send again';

type Reason = SendQuestion | 'changed_meanwhile' | 'not_sent' | 'outcome_unknown' | 'rejected';

export interface FailureMessage {
  readonly reason: Reason;
  /** The name of the submission, if the message isn't about the form below it. */
  readonly subject: string;
  /** The name of another version that wasn't sent yet. */
  readonly next: string;
  readonly buttons: readonly Button[];
  /** Whether the message disappears by itself. */
  readonly isToast: boolean;
}

/** Like `showFailure`. */
export function toFailureMessage(report: FailureReport): FailureMessage {
  const { appException: failure, doOnRetry, sendAnyway } = report;
  const { subject } = failure;
  const decision = failure instanceof UnresolvedSubmissionException ? failure.decision : undefined;
  // A rejection or a conflict leaves only `close`, even if the report has both `doOnRetry` and
  // `sendAnyway`.
  const isFinal = failure instanceof RejectedException || failure instanceof ConflictException;
  const retryButton = sendAnyway ? 'send again' : 'try again';
  return {
    reason: decision?.question ?? findReason(failure),
    subject,
    next: decision?.next ?? '',
    buttons: doOnRetry && !isFinal ? ['close', retryButton] : ['close'],
    isToast: failure instanceof RejectedException && !subject,
  };
}

/**
 * Runs only if there is no question. A failure of any unlisted class becomes `not_sent`.
 */
function findReason(failure: unknown): Reason {
  if (failure instanceof OutcomeUnknownException) return 'outcome_unknown';
  if (failure instanceof RejectedException) return 'rejected';
  return failure instanceof ConflictException ? 'changed_meanwhile' : 'not_sent';
}
