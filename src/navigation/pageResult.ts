/**
 * The answer that a page or a sheet closes with. `close` is often a button's handler, and its event is no
 * answer.
 */
export function pageResult(value: unknown): unknown {
  const isPress =
    value instanceof Object && ('nativeEvent' in value || value instanceof globalThis.Event);
  return isPress ? undefined : value;
}
