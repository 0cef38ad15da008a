/** How long the launch picture shows at least once the app runs, in milliseconds. */
const FAREWELL = 1000;
/** How long it stays above the first page in any case, while that is built below it. */
const BUILDING = 300;

const startedAt = performance.now();

export const farewellLeft = () => Math.max(BUILDING, startedAt + FAREWELL - performance.now());
