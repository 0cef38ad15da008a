import { vi } from 'vitest';

const { waitFor } = vi;

/** Like `testTimeout`. By default, Vitest waits for one second, which is too short on a busy machine. */
vi.waitFor = (callback, options = 30_000) => waitFor(callback, options);
