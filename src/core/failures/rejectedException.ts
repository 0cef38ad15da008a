import { RemoteException, RemoteExceptionKind } from './remoteException';
import { ServerError } from './serverError';

/** The service has answered, and has not done what it was asked for. */
export class RejectedException extends RemoteException {
  constructor(
    reason: string,
    /** What the answer says besides the reason. */
    readonly result?: unknown,
  ) {
    const serverError = new ServerError({ generalMessage: reason || undefined });
    super(RemoteExceptionKind.serverDefined, { serverError });
  }
}
