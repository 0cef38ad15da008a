import { oneAtATime } from './oneAtATime';

/** Lets steps of the same name go one after the other, in the order in which they were asked for. */
export type Turns = <T>(name: string, step: () => Promise<T>) => Promise<T>;

/** A tab that the browser has put to sleep in the middle of a step holds up the others for no longer. */
const LONGEST_STEP = 75_000;
/** What a step has written to the device reaches the other tabs only a moment later. */
const HANDING_OVER = 100;

/** Among all tabs of this browser. */
export function openTurns(): Turns {
  const { locks } = globalThis.navigator ?? {};
  const inPage = inThisPage();
  // A page that isn't a secure one has none.
  if (!locks) return inPage;
  // However long the steps of this page take, they wait for one another.
  return (name, step) => inPage(name, () => amongTabs(locks, name, step));
}

function amongTabs<T>(locks: LockManager, name: string, step: () => Promise<T>): Promise<T> {
  return new Promise((resolve) => {
    let isOwnTurn = false;
    const begin = async () => {
      isOwnTurn = true;
      const work = step();
      resolve(work);
      await work.catch(() => {});
      await new Promise((end) => setTimeout(end, HANDING_OVER));
    };
    const goOn = () => {
      if (!isOwnTurn) resolve(step());
    };
    locks.request(name, { signal: AbortSignal.timeout(LONGEST_STEP) }, begin).catch(goOn);
  });
}

export function inThisPage(): Turns {
  const queues = new Map<string, ReturnType<typeof oneAtATime>>();
  return (name, step) => {
    const queue = queues.get(name) ?? oneAtATime();
    queues.set(name, queue);
    return queue(step);
  };
}
