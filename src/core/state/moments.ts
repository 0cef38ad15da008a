let latest = 0;

/** Counts up, to tell what came first even within the same millisecond. */
export const nextMoment = (): number => ++latest;

const lastChange = { sentAt: 0, answeredAt: 0 };

/** The user has changed something: what was asked for before may be out of date. */
export function noteChange(sentAt = nextMoment()): void {
  lastChange.sentAt = sentAt;
  lastChange.answeredAt = nextMoment();
}

export const momentOfLastChange = (): number => lastChange.answeredAt;

/** Whether an answer that came at this moment may have been given before the last change as well as after it. */
export const isAroundLastChange = (moment: number): boolean =>
  moment > lastChange.sentAt && moment < lastChange.answeredAt;
