import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { HttpError } from '#/core/network/httpError';

/** Statuses of a gateway whose request to the backend timed out. */
const gatewayStatuses = new Set<number | undefined>([502, 504]);

/** Whether the backend may have processed a mutation whose response was lost or is unreadable. */
export function isOutcomeUnknown(failure: unknown): failure is RemoteException {
  if (!(failure instanceof RemoteException)) return false;
  const { rootException: cause, httpErrorCode, kind, serverError } = failure;
  // The backend may have crashed after it had processed the request. Only the body of a rejection
  // contains a status code.
  if (httpErrorCode === 500) return serverError?.generalServerStatusCode === undefined;
  // A response with any other error status means that the backend has rejected the request.
  if (httpErrorCode !== undefined) return gatewayStatuses.has(httpErrorCode);
  const isResponseLost = cause instanceof HttpError && !cause.wasNeverSent;
  return isResponseLost || kind === RemoteExceptionKind.decodeError;
}
