/** So long the launch picture stays, in milliseconds, once this version may go on. */
const FAREWELL = 1000;
/** So long it stays in any case: the first page is built below it. */
const BUILDING = 300;

let begunAt = 0;

export function beginFarewell(): void {
  begunAt = performance.now();
}

export const farewellLeft = () => Math.max(BUILDING, begunAt + FAREWELL - performance.now());
