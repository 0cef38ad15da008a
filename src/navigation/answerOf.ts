/** What a page or a sheet closes with. Its `close` is often a button's handler, and a press is no answer. */
export function answerOf(given: unknown): unknown {
  const isPress =
    given instanceof Object && ('nativeEvent' in given || given instanceof globalThis.Event);
  return isPress ? undefined : given;
}
