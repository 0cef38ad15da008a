/** Rejects if the promise takes too long. The operation itself isn't cancelled. */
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
