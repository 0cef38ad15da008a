/** Runs async steps with the same name one at a time, in the order of the calls. */
export type RunExclusive = <T>(name: string, step: () => Promise<T>) => Promise<T>;

/** The longest time that a suspended tab can block the others. */
const LOCK_TIMEOUT_MS = 75_000;
/** Other tabs see a change in the browser's storage only after a short delay. */
const STORAGE_SYNC_DELAY_MS = 100;

/** Creates a lock that all tabs of this browser share. */
export function createTabLock(): RunExclusive {
  const { locks } = globalThis.navigator ?? {};
  const inPage = createPageLock();
  // The Web Locks API is only available on secure pages (HTTPS).
  if (!locks) return inPage;
  // Steps of the same page wait for each other without a timeout.
  return (name, step) => inPage(name, () => runAcrossTabs(locks, name, step));
}

function runAcrossTabs<T>(locks: LockManager, name: string, step: () => Promise<T>): Promise<T> {
  return new Promise((resolve) => {
    let hasStarted = false;
    const runStep = async () => {
      hasStarted = true;
      const promise = step();
      resolve(promise);
      await promise.catch(() => {});
      await new Promise((resolveDelay) => setTimeout(resolveDelay, STORAGE_SYNC_DELAY_MS));
    };
    const runWithoutLock = () => {
      if (!hasStarted) resolve(step());
    };
    locks
      .request(name, { signal: AbortSignal.timeout(LOCK_TIMEOUT_MS) }, runStep)
      .catch(runWithoutLock);
  });
}

export function createPageLock(): RunExclusive {
  /** The last step of each name, until it has finished. */
  const lastSteps = new Map<string, Promise<unknown>>();
  return (name, step) => {
    const promise = (lastSteps.get(name) ?? Promise.resolve()).then(step);
    const stepFinished = promise
      .catch(() => {})
      .then(() => {
        if (lastSteps.get(name) === stepFinished) lastSteps.delete(name);
      });
    lastSteps.set(name, stepFinished);
    return promise;
  };
}
