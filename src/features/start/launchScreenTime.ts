/** How long the launch picture shows at least once the app runs, in milliseconds. */
const MIN_VISIBLE_MS = 1000;
/** How long it stays above the first page in any case, while that is built below it. */
const RENDER_TIME_MS = 300;

const startedAt = performance.now();

export const remainingLaunchTime = () =>
  Math.max(RENDER_TIME_MS, startedAt + MIN_VISIBLE_MS - performance.now());
