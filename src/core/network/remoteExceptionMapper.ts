/*
 * Sorts whatever a request has thrown by its class and `kind`. Timeouts, network failures,
 * cancellations and unknown errors are converted directly. Only `badStatus` goes on to
 * `fromErrorReply`, which reads the body and lets the parser passed in by the caller interpret it.
 * Nothing is thrown from here, as even an unreadable body ends as a returned `decodeError`.
 */
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { ServerError } from '#/core/failures/serverError';
import { isObject } from '#/core/records/fields';
import { HttpError } from './httpError';
import { parseReplyBody } from './replyData';
import { parseErrorObject, type ServerErrorParser } from './serverErrorParsers';

/**
 * Converts any error of a request into a `RemoteException`, the only type that the data layer
 * throws.
 */
export function toRemoteException(
  error: unknown,
  parseServerError: ServerErrorParser = parseErrorObject,
): RemoteException {
  // An error that is already converted keeps its kind and details, so converting twice changes
  // nothing.
  if (error instanceof RemoteException) return error;
  if (!(error instanceof HttpError)) return fromHttpError(RemoteExceptionKind.unknown, error);
  switch (error.kind) {
    case 'connectTimeout':
    case 'sendTimeout':
    case 'receiveTimeout':
      return fromHttpError(RemoteExceptionKind.timeout, error);
    case 'unreachable':
    case 'connectionLost':
      return fromHttpError(RemoteExceptionKind.network, error);
    case 'cancelled':
      return new RemoteException(RemoteExceptionKind.cancellation);
    case 'badStatus':
      return fromErrorReply(error, parseServerError);
    default:
      return fromHttpError(RemoteExceptionKind.unknown, error);
  }
}

function fromErrorReply(error: HttpError, parseServerError: ServerErrorParser): RemoteException {
  // `||` rather than `??`, so that a status of 0 becomes -1 just like a missing reply.
  const httpErrorCode = error.reply?.status || -1;
  try {
    const body = error.reply && parseReplyBody(error.reply);
    // A text body is the message itself. Empty bodies, web pages, lists and numbers skip this
    // block: a 502 with an HTML page ends as `serverUndefined` with code 502.
    if (isObject(body) || typeof body === 'string') {
      const serverError = isObject(body)
        ? parseServerError(body)
        : new ServerError({ generalMessage: body });
      return new RemoteException(RemoteExceptionKind.serverDefined, { httpErrorCode, serverError });
    }
  } catch (decodingError) {
    // Parsers wrap their failure without knowing the status. Unwrapping it keeps the real cause at
    // the top level, next to the code. A `SyntaxError` of `JSON.parse` is used as it is.
    const rootException =
      decodingError instanceof RemoteException ? decodingError.rootException : decodingError;
    return new RemoteException(RemoteExceptionKind.decodeError, { httpErrorCode, rootException });
  }
  return new RemoteException(RemoteExceptionKind.serverUndefined, {
    httpErrorCode,
    rootException: error,
  });
}

const fromHttpError = (kind: RemoteExceptionKind, rootException: unknown) =>
  new RemoteException(kind, { rootException });
