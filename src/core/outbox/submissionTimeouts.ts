import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { equals } from '#/core/records/equality';
import type { StorageContext } from './persistentCollection';

/** However long the backend works on a change whose answer the app has given up, it is done by then. */
export const SERVER_TIMEOUT_MS = 70_000;
/** The app itself would have waited so long for the answer. */
export const CLIENT_TIMEOUT_MS = 30_000;
/**
 * How long a submission is stored after the user has seen its outcome, or that this is unknown. Less than a
 * day, so that the same post on the next morning counts as a new one.
 */
export const DEDUPE_WINDOW_MS = 20 * 60 * 60_000;
export const VERIFY_INTERVAL_MS = 3000;

/** Returns a function that throws once the user has signed out. */
export function sameUserGuard({ owner, signOutCount }: StorageContext): () => void {
  const session = () => `${owner()} ${signOutCount()}`;
  const initialUser = session();
  return () => {
    if (session() === initialUser) return;
    const failure = new RemoteException(RemoteExceptionKind.cancellation);
    failure.isHandled = true;
    throw failure;
  };
}

/**
 * Lets each step fail once the user has signed out: the next user neither sees the outcome, nor sends anything
 * for the previous one.
 */
export function failAfterSignOut(context: StorageContext) {
  const checkUser = sameUserGuard(context);
  return async <T>(promise: T | Promise<T>): Promise<T> => {
    try {
      return await promise;
    } finally {
      checkUser();
    }
  };
}

/** Whether the same request may succeed as soon as the connection or the backend works again. */
export const isTemporary = (failure: unknown) =>
  failure instanceof RemoteException &&
  !(failure instanceof OutcomeUnknownException) &&
  (failure.isConnectionError || failure.isServerError);

/** An answer that says nothing proves nothing. */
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

/** Some of what is compared has been stored and read again, or comes from a form, in another order. */
export const isSameJson = (a: unknown, b: unknown) => equals(toStoredJson(a), toStoredJson(b));

const toStoredJson = (value: unknown) => JSON.parse(JSON.stringify(value) ?? 'null');
