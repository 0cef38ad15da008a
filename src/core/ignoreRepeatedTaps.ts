import { sleep } from './sleep';

/** What opens outside takes about as long to cover the app. In milliseconds. */
const COVER_DELAY_MS = 1000;

const runningActions = new Map<string, Promise<unknown>>();

/**
 * Does what leads out of the app once, however often an impatient finger asks for the same: each tap gets
 * the outcome of the first. What has opened nothing, and says so with `false`, can be tried again at once.
 */
export async function ignoreRepeatedTaps<Outcome>(
  key: string,
  open: () => Promise<Outcome>,
): Promise<Outcome> {
  const earlier = runningActions.get(key);
  if (earlier) return earlier as Promise<Outcome>;
  const opening = open();
  runningActions.set(key, opening);
  const hasOpened = await opening.then(
    (outcome) => outcome !== false,
    () => false,
  );
  void (hasOpened ? sleep(COVER_DELAY_MS) : Promise.resolve()).then(() =>
    runningActions.delete(key),
  );
  return opening;
}
