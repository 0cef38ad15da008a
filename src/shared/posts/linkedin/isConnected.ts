import { run } from '#/core/operations/run';
import { fetchLinkedinAuthStatus } from '#/models/account/operations';

/** Whether the service may write on the user's own page on LinkedIn. */
export const isConnected = async () => (await run(fetchLinkedinAuthStatus)).success === 1;
