import { RemoteException } from './remoteException';

/** The answer to a change got lost, or can't be read: the backend may have made the change or not. */
export class OutcomeUnknownException extends RemoteException {
  constructor({ kind, httpErrorCode, rootException }: RemoteException) {
    super(kind, { httpErrorCode, rootException });
  }

  /** Another attempt may do it twice. */
  override get isConnectionError(): boolean {
    return false;
  }
}

interface ResendDecision {
  /** Nothing can show whether it was made. */
  readonly isUnverifiable: boolean;
  /** Loads what the user should see when they decide, such as the current balance; empty if that fails. */
  readonly hint?: () => Promise<string>;
  /** What would be sent now, where that is something else. */
  readonly next: string;
  /** From then on the same work may be sent once more. */
  readonly allow: () => void;
}

/**
 * The same, of a change that is remembered. The work can be tried again: it finds out first what came of it.
 * Only the user decides to send it once more.
 */
export class UnresolvedSubmissionException extends OutcomeUnknownException {
  /** The user has read it. A page that is loaded again breaks off what it has sent, and tells nobody. */
  onDismissed = () => {};

  constructor(
    failure: RemoteException,
    override readonly subject: string,
    /** Names the attempt where it is remembered. */
    readonly id: string,
    /** Present when all that can be found out has been. */
    readonly decision?: ResendDecision,
  ) {
    super(failure);
  }
}
