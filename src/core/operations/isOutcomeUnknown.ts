import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { HttpError } from '#/core/network/httpError';

/** Statuses of a gateway that has stopped waiting for the backend. */
const gatewayStatuses = new Set<number | undefined>([502, 504]);

/** A change whose answer got lost on the way back, or can't be read, may have been made all the same. */
export function isOutcomeUnknown(failure: unknown): failure is RemoteException {
  if (!(failure instanceof RemoteException)) return false;
  const { rootException: cause, httpErrorCode, kind } = failure;
  // A refusal is one by its status, even if the rest can't be read.
  if (httpErrorCode !== undefined) return gatewayStatuses.has(httpErrorCode);
  const isLost = cause instanceof HttpError && !cause.wasNeverSent;
  return isLost || kind === RemoteExceptionKind.decodeError;
}
