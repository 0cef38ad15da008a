/** The result of a benchmark, as a ratio to its baseline. */
interface Measurement {
  readonly name: string;
  readonly ratio: number;
  /** The highest ratio that we accept. */
  readonly maxRatio: number;
  /** The measured values of the app and its baseline, such as `3.20 ms to 2.10 ms`. */
  readonly detail: string;
}

/** The default export of a `*.bench.ts` file in this folder. */
export type Measure = () => Promise<readonly Measurement[]>;

export function compare(name: string, appValue: number, yardstick: number, maxRatio: number) {
  const detail = `${appValue.toFixed(2)} ms to ${yardstick.toFixed(2)} ms`;
  return { name, ratio: appValue / yardstick, maxRatio, detail } satisfies Measurement;
}

export function median(values: readonly number[]): number {
  const sortedValues = [...values].sort((a, b) => a - b);
  return sortedValues[Math.floor(sortedValues.length / 2)] ?? Number.NaN;
}

/** Returns the shortest of several runs. The longer ones were slowed down by other programs. */
export const minDuration = (durations: readonly number[]) => Math.min(...durations);

/** Returns the median duration of a short function in milliseconds, after some warm-up runs. */
export function durationOf(task: () => unknown, runs = 200): number {
  for (let run = 0; run < runs; run++) task();
  return median(
    Array.from({ length: runs }, () => {
      const start = performance.now();
      task();
      return performance.now() - start;
    }),
  );
}
