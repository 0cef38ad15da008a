import { RemoteException, RemoteExceptionKind } from './remoteException';
import { ServerError } from './serverError';

/** The backend responded, but rejected the request. */
export class RejectedException extends RemoteException {
  constructor(
    reason: string,
    /** The parsed response. */
    readonly result?: unknown,
  ) {
    const serverError = new ServerError({ generalMessage: reason || undefined });
    super(RemoteExceptionKind.serverDefined, { serverError });
  }
}
