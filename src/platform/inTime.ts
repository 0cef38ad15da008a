/** What the work gives, or a failure when that takes too long. The work itself goes on. */
export function inTime<T>(work: Promise<T>, milliseconds: number, failure: string): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, refuse) => {
    timer = setTimeout(() => refuse(new Error(failure)), milliseconds);
  });
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
}
