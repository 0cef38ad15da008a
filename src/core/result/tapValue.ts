/** Does something with a value on its way. */
export function tapValue<T>(value: T, act: (value: T) => unknown): T {
  act(value);
  return value;
}
