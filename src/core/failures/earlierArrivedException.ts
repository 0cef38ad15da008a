import { UnresolvedSubmissionException } from './outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from './remoteException';

/**
 * A submission was not sent, because an earlier one has arrived and this may be its correction. The
 * user decides whether to send it too.
 */
export class EarlierArrivedException extends UnresolvedSubmissionException {
  /**
   * @param outcome the backend's message about the earlier submission
   * @param subject the name of the earlier submission
   * @param next the name of this one
   */
  constructor(
    private readonly outcome: string,
    subject: string,
    id: string,
    next: string,
  ) {
    const decision = { isUnverifiable: true, next, allow: () => {} };
    super(new RemoteException(RemoteExceptionKind.cancellation), subject, id, decision);
  }

  override get generalServerMessage(): string {
    return this.outcome;
  }
}
