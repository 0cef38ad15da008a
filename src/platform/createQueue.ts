/**
 * Returns a function that runs async steps one at a time, in the order of the calls. If a step
 * fails, only its own promise rejects.
 */
export function createQueue(): <T>(step: () => Promise<T>) => Promise<T> {
  let lastStep: Promise<unknown> = Promise.resolve();
  return (step) => {
    const currentStep = lastStep.then(step);
    lastStep = currentStep.catch(() => {});
    return currentStep;
  };
}
