import { createQueue } from './createQueue';

/** Lets steps of the same name go one after the other, in the order in which they were asked for. */
export type RunExclusive = <T>(name: string, step: () => Promise<T>) => Promise<T>;

/** A tab that the browser has put to sleep in the middle of a step holds up the others for no longer. */
const LOCK_TIMEOUT_MS = 75_000;
/** What a step has written to the device reaches the other tabs only a moment later. */
const STORAGE_SYNC_DELAY_MS = 100;

/** Among all tabs of this browser. */
export function createTabLock(): RunExclusive {
  const { locks } = globalThis.navigator ?? {};
  const inPage = createPageLock();
  // A page that isn't a secure one has none.
  if (!locks) return inPage;
  // However long the steps of this page take, they wait for one another.
  return (name, step) => inPage(name, () => runAcrossTabs(locks, name, step));
}

function runAcrossTabs<T>(locks: LockManager, name: string, step: () => Promise<T>): Promise<T> {
  return new Promise((resolve) => {
    let isOwnTurn = false;
    const begin = async () => {
      isOwnTurn = true;
      const promise = step();
      resolve(promise);
      await promise.catch(() => {});
      await new Promise((end) => setTimeout(end, STORAGE_SYNC_DELAY_MS));
    };
    const goOn = () => {
      if (!isOwnTurn) resolve(step());
    };
    locks.request(name, { signal: AbortSignal.timeout(LOCK_TIMEOUT_MS) }, begin).catch(goOn);
  });
}

export function createPageLock(): RunExclusive {
  const queues = new Map<string, ReturnType<typeof createQueue>>();
  return (name, step) => {
    const queue = queues.get(name) ?? createQueue();
    queues.set(name, queue);
    return queue(step);
  };
}
