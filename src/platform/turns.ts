import { oneAtATime } from './oneAtATime';

/** Lets steps of the same name go one after the other, in the order in which they were asked for. */
export type Turns = <T>(name: string, step: () => Promise<T>) => Promise<T>;

/** A tab that the browser has put to sleep in the middle of a step holds up the others for no longer. */
const LONGEST_STEP = 75_000;

/** Among all tabs of this browser. */
export function openTurns(): Turns {
  const { locks } = globalThis.navigator ?? {};
  const inPage = inThisPage();
  // A page that isn't a secure one has none.
  if (!locks) return inPage;
  // However long the steps of this page take, they wait for one another.
  return (name, step) => inPage(name, () => amongTabs(locks, name, step));
}

async function amongTabs<T>(locks: LockManager, name: string, step: () => Promise<T>): Promise<T> {
  let isOwnTurn = false;
  const begin = () => {
    isOwnTurn = true;
    return step();
  };
  try {
    return await locks.request(name, { signal: AbortSignal.timeout(LONGEST_STEP) }, begin);
  } catch (failure) {
    if (isOwnTurn) throw failure;
    return step();
  }
}

export function inThisPage(): Turns {
  const queues = new Map<string, ReturnType<typeof oneAtATime>>();
  return (name, step) => {
    const queue = queues.get(name) ?? oneAtATime();
    queues.set(name, queue);
    return queue(step);
  };
}
