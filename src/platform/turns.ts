import { oneAtATime } from './oneAtATime';

/** Lets steps of the same name go one after the other, in the order in which they were asked for. */
export type Turns = <T>(name: string, step: () => Promise<T>) => Promise<T>;

/** A tab that the browser has put to sleep in the middle of a step holds up the others for no longer. */
const LONGEST_STEP = 75_000;

/** Among all tabs of this browser. */
export function openTurns(): Turns {
  const { locks } = globalThis.navigator ?? {};
  // A page that isn't a secure one has none.
  return locks ? amongTabs(locks) : inThisPage();
}

function amongTabs(locks: LockManager): Turns {
  return async (name, step) => {
    let isOwnTurn = false;
    const begin = () => {
      isOwnTurn = true;
      return step();
    };
    const signal = AbortSignal.timeout(LONGEST_STEP);
    try {
      return await locks.request(name, { signal }, begin);
    } catch (failure) {
      if (isOwnTurn) throw failure;
      return step();
    }
  };
}

export function inThisPage(): Turns {
  const queues = new Map<string, ReturnType<typeof oneAtATime>>();
  return (name, step) => {
    const queue = queues.get(name) ?? oneAtATime();
    queues.set(name, queue);
    return queue(step);
  };
}
