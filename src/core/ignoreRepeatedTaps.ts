import { sleep } from './sleep';

/** Milliseconds that another app or browser tab takes to cover this app after a tap. */
const COVER_DELAY_MS = 1000;

const runningActions = new Map<string, Promise<unknown>>();

/**
 * Opens something outside of the app, such as a web page. Repeated taps return the outcome of the
 * first one. If `action` fails or returns `false`, the next tap tries again at once.
 */
export async function ignoreRepeatedTaps<Outcome>(
  key: string,
  action: () => Promise<Outcome>,
): Promise<Outcome> {
  const runningAction = runningActions.get(key);
  if (runningAction) return runningAction as Promise<Outcome>;
  const outcome = action();
  runningActions.set(key, outcome);
  const hasOpened = await outcome.then(
    (outcome) => outcome !== false,
    () => false,
  );
  void (hasOpened ? sleep(COVER_DELAY_MS) : Promise.resolve()).then(() =>
    runningActions.delete(key),
  );
  return outcome;
}
