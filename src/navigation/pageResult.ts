/**
 * Returns the result of a page or sheet. If `close` was used as a click handler, its argument is an event,
 * not a result.
 */
export function pageResult(value: unknown): unknown {
  const isEvent =
    value instanceof Object && ('nativeEvent' in value || value instanceof globalThis.Event);
  return isEvent ? undefined : value;
}
