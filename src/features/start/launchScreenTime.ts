/**
 * The minimum time, in milliseconds, that the launch screen is visible after the app has started.
 */
const MIN_VISIBLE_MS = 1000;
/** Milliseconds for which the launch screen always covers the first page, while that renders. */
const RENDER_TIME_MS = 300;

const startedAt = performance.now();

export const remainingLaunchTime = () =>
  Math.max(RENDER_TIME_MS, startedAt + MIN_VISIBLE_MS - performance.now());
