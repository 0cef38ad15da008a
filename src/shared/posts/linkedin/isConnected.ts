import { run } from '#/core/operations/run';
import { fetchLinkedinAuthStatus } from '#/models/account/operations';

/** Returns whether the user has connected a LinkedIn account. */
export const isConnected = async () => (await run(fetchLinkedinAuthStatus)).success === 1;
