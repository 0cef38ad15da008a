import { run } from '#/core/operations/run';
import { fetchLinkedinAuthStatus } from '#/models/account/operations';

export const isConnected = async () => (await run(fetchLinkedinAuthStatus)).success === 1;
