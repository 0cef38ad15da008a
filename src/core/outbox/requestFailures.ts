import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';

/** Whether the same request may succeed as soon as the connection or the backend works again. */
export const isTemporary = (failure: unknown) =>
  failure instanceof RemoteException &&
  !(failure instanceof OutcomeUnknownException) &&
  (failure.isConnectionError || failure.isServerError);

/**
 * Awaits a request, but returns `undefined` if the response is empty or unreadable. Such a response
 * doesn't say whether a submission has arrived.
 */
export async function ignoreEmptyResponse<T>(
  request: Promise<T> | undefined,
): Promise<T | undefined> {
  try {
    return await request;
  } catch (failure) {
    const isEmpty =
      failure instanceof RemoteException && failure.kind === RemoteExceptionKind.decodeError;
    if (isEmpty) return undefined;
    throw failure;
  }
}

export const noResponse = () => new RemoteException(RemoteExceptionKind.network);
