import { RemoteException, RemoteExceptionKind } from './remoteException';

/** An edit was not saved, because others have edited the same field since the user saw it. */
export class ConflictException extends RemoteException {
  constructor() {
    super(RemoteExceptionKind.cancellation);
  }
}
