let latest = 0;

/** Counts up, to tell what came first even within the same millisecond. */
export const nextMoment = (): number => ++latest;

let lastChange = 0;

/** The user has changed something: what was asked for before may be out of date. */
export function noteChange(): void {
  lastChange = nextMoment();
}

export const momentOfLastChange = (): number => lastChange;
