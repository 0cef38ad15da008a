import { RemoteException } from './remoteException';

/** The connection broke while something was being changed: nobody here knows whether it was done. */
export class OutcomeUnknown extends RemoteException {
  constructor({ kind, httpErrorCode, rootException }: RemoteException) {
    super(kind, { httpErrorCode, rootException });
  }

  /** Another attempt may do it twice. */
  override get isConnectionTrouble(): boolean {
    return false;
  }
}
