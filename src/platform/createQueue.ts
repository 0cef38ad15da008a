/**
 * Returns a function that runs async steps one at a time, in the order of the calls. If a step
 * fails, only its own promise rejects.
 */
export function createQueue(): <T>(step: () => Promise<T>) => Promise<T> {
  let last: Promise<unknown> = Promise.resolve();
  return (step) => {
    const done = last.then(step);
    last = done.catch(() => {});
    return done;
  };
}
