import { pause } from './pause';

/** What opens outside takes about as long to cover the app. In milliseconds. */
const UNTIL_COVERED = 1000;

const underWay = new Map<string, Promise<unknown>>();

/**
 * Does what leads out of the app once, however often an impatient finger asks for the same: each tap gets
 * the outcome of the first. What has opened nothing, and says so with `false`, can be tried again at once.
 */
export async function onceForQuickTaps<Outcome>(
  what: string,
  open: () => Promise<Outcome>,
): Promise<Outcome> {
  const earlier = underWay.get(what);
  if (earlier) return earlier as Promise<Outcome>;
  const opening = open();
  underWay.set(what, opening);
  const hasOpened = await opening.then(
    (outcome) => outcome !== false,
    () => false,
  );
  void (hasOpened ? pause(UNTIL_COVERED) : Promise.resolve()).then(() => underWay.delete(what));
  return opening;
}
