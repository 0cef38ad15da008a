/**
 * Runs steps one after the other, in the order in which they were asked for. A step that fails
 * fails for its caller only.
 */
export function createQueue(): <T>(step: () => Promise<T>) => Promise<T> {
  let last: Promise<unknown> = Promise.resolve();
  return (step) => {
    const done = last.then(step);
    last = done.catch(() => {});
    return done;
  };
}
