/** Milliseconds until the backend has surely finished a request that timed out. */
export const SERVER_TIMEOUT_MS = 70_000;
/** Milliseconds after which a request without a response fails in the app. */
export const CLIENT_TIMEOUT_MS = 30_000;
/**
 * Milliseconds for which a submission is stored after the user has seen its outcome, or that this
 * is unknown. Less than a day, so that the same post on the next morning counts as a new one.
 */
export const DEDUPE_WINDOW_MS = 20 * 60 * 60_000;
export const VERIFY_INTERVAL_MS = 3000;
