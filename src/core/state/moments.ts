let latest = 0;

/** Tells what came first, also within the same millisecond. */
export const nextMoment = (): number => ++latest;

let lastChange = 0;

/** The user has changed something: what was asked for before may be out of date. */
export function noteChange(): void {
  lastChange = nextMoment();
}

export const momentOfLastChange = (): number => lastChange;
