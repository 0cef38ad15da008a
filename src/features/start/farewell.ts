/** So long the launch picture shows at least, in milliseconds, once the app runs. */
const FAREWELL = 1000;
/** So long it stays above the first page in any case: the page is built below it. */
const BUILDING = 300;

const startedAt = performance.now();

export const farewellLeft = () => Math.max(BUILDING, startedAt + FAREWELL - performance.now());
