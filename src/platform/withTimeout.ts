/** What the work gives, or a failure when that takes too long. The work itself goes on. */
export function withTimeout<T>(
  promise: Promise<T>,
  milliseconds: number,
  failure: string,
): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(failure)), milliseconds);
  });
  return Promise.race([promise, limit]).finally(() => clearTimeout(timer));
}
