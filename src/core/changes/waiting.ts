import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { equals } from '#/core/records/equality';
import type { Place } from './shelf';

/** However long the backend works on a change whose answer the app has given up, it is done by then. */
export const LONGEST_WAY = 70_000;
/** The app itself would have waited so long for the answer. */
export const USUAL_WAY = 30_000;
/**
 * How long a submission is stored after the user has seen its outcome, or that this is unknown. Less than a
 * day, so that the same post on the next morning counts as a new one.
 */
export const LONGEST_DOUBT = 20 * 60 * 60_000;
export const ASK_AGAIN_AFTER = 3000;

/** Returns a function that throws once the user has signed out. */
export function sameUserGuard({ owner, farewells }: Place): () => void {
  const session = () => `${owner()} ${farewells()}`;
  const before = session();
  return () => {
    if (session() === before) return;
    const failure = new RemoteException(RemoteExceptionKind.cancellation);
    failure.isTold = true;
    throw failure;
  };
}

/**
 * Lets each step fail once the user has signed out: the next user neither sees the outcome, nor sends anything
 * for the previous one.
 */
export function whileSignedIn(place: Place) {
  const checkUser = sameUserGuard(place);
  return async <T>(work: T | Promise<T>): Promise<T> => {
    try {
      return await work;
    } finally {
      checkUser();
    }
  };
}

/** Whether the same request may succeed as soon as the connection or the backend works again. */
export const isTemporary = (failure: unknown) =>
  failure instanceof RemoteException &&
  !(failure instanceof OutcomeUnknown) &&
  (failure.isConnectionTrouble || failure.isServerTrouble);

/** An answer that says nothing proves nothing. */
export async function unlessEmpty<T>(look: Promise<T> | undefined): Promise<T | undefined> {
  try {
    return await look;
  } catch (failure) {
    const isEmpty =
      failure instanceof RemoteException && failure.kind === RemoteExceptionKind.decodeError;
    if (isEmpty) return undefined;
    throw failure;
  }
}

export const noAnswer = () => new RemoteException(RemoteExceptionKind.network);

/** Some of what is compared has been stored and read again, or comes from a form, in another order. */
export const isSame = (one: unknown, other: unknown) => equals(asStored(one), asStored(other));

const asStored = (value: unknown) => JSON.parse(JSON.stringify(value) ?? 'null');
