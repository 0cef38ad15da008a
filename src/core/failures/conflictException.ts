import { RemoteException, RemoteExceptionKind } from './remoteException';

/** Others have changed the same since it was sent first, so that it isn't sent again unseen. */
export class ConflictException extends RemoteException {
  constructor() {
    super(RemoteExceptionKind.cancellation);
  }
}
