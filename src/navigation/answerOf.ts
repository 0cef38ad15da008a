/**
 * The answer that a page or a sheet closes with. `close` is often a button's handler, and its event is no
 * answer.
 */
export function answerOf(given: unknown): unknown {
  const isPress =
    given instanceof Object && ('nativeEvent' in given || given instanceof globalThis.Event);
  return isPress ? undefined : given;
}
