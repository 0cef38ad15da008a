import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import type { RunExclusive } from '#/platform/lock';
import type { StorageContext } from './persistentCollection';

/** Returns a function that throws once the user has signed out. */
export function sameUserGuard({ owner, signOutCount }: StorageContext): () => void {
  const currentSession = () => `${owner()} ${signOutCount()}`;
  const initialSession = currentSession();
  return () => {
    if (currentSession() === initialSession) return;
    const failure = new RemoteException(RemoteExceptionKind.cancellation);
    failure.isHandled = true;
    throw failure;
  };
}

/**
 * Returns a function that awaits a promise, and throws if the user has signed out since. So another
 * user of the device neither sees the outcome, nor sends anything in the name of the first.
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

/** Returns a lock that throws if the user signs out while an action is waiting or running. */
export function exclusiveForSameUser(
  runExclusive: RunExclusive,
  context: StorageContext,
): RunExclusive {
  return (key, action) => {
    const checkUser = sameUserGuard(context);
    return runExclusive(key, async () => {
      checkUser();
      try {
        return await action();
      } finally {
        checkUser();
      }
    });
  };
}
