let latestTimestamp = 0;

/** Counts up, to tell what came first even within the same millisecond. */
export const nextTimestamp = (): number => ++latestTimestamp;

const lastMutation = { sentAt: 0, answeredAt: 0 };

/** The user has changed something: what was asked for before may be out of date. */
export function recordMutation(sentAt = nextTimestamp()): void {
  lastMutation.sentAt = sentAt;
  lastMutation.answeredAt = nextTimestamp();
}

export const lastMutationAt = (): number => lastMutation.answeredAt;

/** Whether an answer that came at this moment may have been given before the last change as well as after it. */
export const isAroundLastMutation = (timestamp: number): boolean =>
  timestamp > lastMutation.sentAt && timestamp < lastMutation.answeredAt;
