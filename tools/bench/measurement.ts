/** One figure that says how something of ours compares with what it can't be better than. */
interface Measurement {
  readonly name: string;
  readonly ratio: number;
  /** What we have promised ourselves. */
  readonly atMost: number;
  /** The two figures behind the ratio. */
  readonly detail: string;
}

/** What a file `*.bench.ts` in this folder exports as its default. */
export type Measure = () => Promise<readonly Measurement[]>;

export function compare(name: string, ours: number, yardstick: number, atMost: number) {
  const detail = `${ours.toFixed(2)} ms to ${yardstick.toFixed(2)} ms`;
  return { name, ratio: ours / yardstick, atMost, detail } satisfies Measurement;
}

export function median(values: readonly number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}

/** Of several runs, what our code needs: during the longer ones the machine had other things to do. */
export const quickest = (durations: readonly number[]) => Math.min(...durations);

/** The usual duration of short work, in milliseconds, once it has been run in. */
export function durationOf(work: () => unknown, runs = 200): number {
  for (let run = 0; run < runs; run++) work();
  return median(
    Array.from({ length: runs }, () => {
      const start = performance.now();
      work();
      return performance.now() - start;
    }),
  );
}
