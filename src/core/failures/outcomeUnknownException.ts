import { RemoteException } from './remoteException';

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
}

interface ResendDecision {
  /** Whether the app has no way to find out if the submission has arrived. */
  readonly isUnverifiable: boolean;
  /**
   * Loads information for the decision, such as the current balance. Returns an empty string if
   * that fails.
   */
  readonly hint?: () => Promise<string>;
  /**
   * The name of the new submission, if the user has changed the input. Otherwise an empty string.
   */
  readonly next: string;
  /** Allows the next retry to send the submission again. */
  readonly allow: () => void;
}

/**
 * The outcome of a submission in the outbox is unknown. A retry verifies it first, and sends the
 * submission again only if the user agrees.
 */
export class UnresolvedSubmissionException extends OutcomeUnknownException {
  /**
   * Must be called when the user closes the message. Without it, the outcome is reported again
   * after a reload.
   */
  onDismissed = () => {};

  constructor(
    failure: RemoteException,
    override readonly subject: string,
    /** The id of the stored submission. */
    readonly id: string,
    /**
     * Set if the user must decide, because the app can't verify the outcome or has found nothing.
     */
    readonly decision?: ResendDecision,
  ) {
    super(failure);
  }
}
