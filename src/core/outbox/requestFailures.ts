import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';

/** Whether the same request may succeed as soon as the connection or the backend works again. */
export const isTemporary = (failure: unknown) =>
  failure instanceof RemoteException &&
  !(failure instanceof OutcomeUnknownException) &&
  (failure.isConnectionError || failure.isServerError);

/**
 * Returns `undefined` for an empty or unreadable response, which proves nothing about a submission.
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
