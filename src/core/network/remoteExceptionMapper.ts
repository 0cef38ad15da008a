import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { ServerError } from '#/core/failures/serverError';
import { isObject } from '#/core/records/fields';
import { HttpError } from './httpError';
import { dataOf } from './replyData';
import { errorObject, type ServerErrorParser } from './serverErrorParsers';

/** Turns whatever went wrong with a call into the one failure that the data layer throws. */
export function toRemoteException(
  error: unknown,
  parseServerError: ServerErrorParser = errorObject,
): RemoteException {
  if (error instanceof RemoteException) return error;
  if (!(error instanceof HttpError)) return failure(RemoteExceptionKind.unknown, error);
  switch (error.kind) {
    case 'connectTimeout':
    case 'sendTimeout':
    case 'receiveTimeout':
      return failure(RemoteExceptionKind.timeout, error);
    case 'unreachable':
    case 'connectionLost':
      return failure(RemoteExceptionKind.network, error);
    case 'cancelled':
      return new RemoteException(RemoteExceptionKind.cancellation);
    case 'badStatus':
      return refusal(error, parseServerError);
    default:
      return failure(RemoteExceptionKind.unknown, error);
  }
}

function refusal(error: HttpError, parseServerError: ServerErrorParser): RemoteException {
  const httpErrorCode = error.reply?.status || -1;
  try {
    const said = error.reply && dataOf(error.reply);
    if (isObject(said) || typeof said === 'string') {
      const serverError = isObject(said)
        ? parseServerError(said)
        : new ServerError({ generalMessage: said });
      return new RemoteException(RemoteExceptionKind.serverDefined, { httpErrorCode, serverError });
    }
  } catch (unreadable) {
    const rootException =
      unreadable instanceof RemoteException ? unreadable.rootException : unreadable;
    return new RemoteException(RemoteExceptionKind.decodeError, { httpErrorCode, rootException });
  }
  return new RemoteException(RemoteExceptionKind.serverUndefined, {
    httpErrorCode,
    rootException: error,
  });
}

const failure = (kind: RemoteExceptionKind, rootException: unknown) =>
  new RemoteException(kind, { rootException });
