import { RemoteException, RemoteExceptionKind } from './remoteException';

/**
 * The response to a mutation was lost or is unreadable, so the backend may have processed it or
 * not.
 */
export class OutcomeUnknownException extends RemoteException {
  constructor({ kind, httpErrorCode, rootException }: RemoteException) {
    super(kind, { httpErrorCode, rootException });
  }

  /** Always `false`, because a retry might repeat the mutation. */
  override get isConnectionError(): boolean {
    return false;
  }

  override get isTemporary(): boolean {
    return false;
  }
}

/** A question before a submission is sent. The values are keys of messages. */
export type SendQuestion =
  /** An equal payment has arrived. */
  | 'already_went_through'
  /** The app can't verify whether it has arrived. */
  | 'beyond_proof'
  /** An earlier version has arrived, and the new one wasn't sent. */
  | 'earlier_version_arrived'
  | 'earlier_version_may_arrive'
  /** The page has closed before the submission was sent. */
  | 'not_sent_yet'
  /** The submission wasn't found, but may still arrive. */
  | 'still_unknown';

interface SendDecision {
  readonly question: SendQuestion;
  /**
   * Loads information for the decision, such as the current balance. Returns an empty string if
   * that fails.
   */
  readonly hint?: () => Promise<string>;
  /**
   * The name of the new submission, if the user has changed the input. Otherwise an empty string.
   */
  readonly next: string;
  /** Allows the next retry to send the submission. */
  readonly allow: () => void;
}

/** A submission wasn't sent, or its outcome is unknown. A retry verifies that first. */
export class UnresolvedSubmissionException extends OutcomeUnknownException {
  constructor(
    override readonly subject: string,
    /** Set if the submission is only sent if the user agrees. */
    readonly decision?: SendDecision,
    failure = new RemoteException(RemoteExceptionKind.network),
  ) {
    super(failure);
  }
}
