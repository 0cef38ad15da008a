let latestTimestamp = 0;

/** A logical clock that orders events within a millisecond. */
export const nextTimestamp = (): number => ++latestTimestamp;

const lastMutation = { sentAt: 0, respondedAt: 0 };

/**
 * Records that the user has changed something, so that data which was requested before counts as
 * stale.
 */
export function recordMutation(sentAt = nextTimestamp()): void {
  lastMutation.sentAt = sentAt;
  lastMutation.respondedAt = nextTimestamp();
}

export const lastMutationAt = (): number => lastMutation.respondedAt;

/**
 * Whether a response with this timestamp arrived while the last mutation was in flight. It may or
 * may not contain the change.
 */
export const isAroundLastMutation = (timestamp: number): boolean =>
  timestamp > lastMutation.sentAt && timestamp < lastMutation.respondedAt;
