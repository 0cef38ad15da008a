import { connectivityChecker } from '#/core/network/connectivityChecker';
import { prefetch } from '#/core/operations/prefetch';
import { preferences } from '#/core/preferences/preferences';
import { getUserDetails } from '#/models/account/operations';

/**
 * What a signed-in user's first pages need to know, asked side by side while the first view is still
 * built. Should the device be offline now, each asks for itself when it is not.
 */
export async function prefetchUserData(): Promise<void> {
  if (!preferences().get('isLoggedIn') || !(await connectivityChecker().isConnected())) return;
  prefetch(getUserDetails, undefined);
  const { prefetchMainPage } = await import('../mainPages');
  prefetchMainPage();
}
