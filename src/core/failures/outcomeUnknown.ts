import { RemoteException } from './remoteException';

/** The answer to a change got lost, or can't be read: the backend may have made the change or not. */
export class OutcomeUnknown extends RemoteException {
  constructor({ kind, httpErrorCode, rootException }: RemoteException) {
    super(kind, { httpErrorCode, rootException });
  }

  /** Another attempt may do it twice. */
  override get isConnectionTrouble(): boolean {
    return false;
  }
}

/** A look has found nothing of it. That proves little: the backend may still be working on it. */
export class StillUnknown extends OutcomeUnknown {
  constructor(
    failure: RemoteException,
    /** From then on the same work may be sent once more: the user has decided so. */
    readonly allowSendingAgain: () => void,
    /** What the user should see when they decide, such as the balance that is left. */
    readonly hint: string = '',
  ) {
    super(failure);
  }
}
