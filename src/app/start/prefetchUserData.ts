import { connectivityChecker } from '#/core/network/connectivityChecker';
import { prefetch } from '#/core/operations/prefetch';
import { preferences } from '#/core/preferences/preferences';
import { getUserDetails } from '#/models/account/operations';

/**
 * Prefetches the data for the first pages in parallel while the first view is being rendered. Does nothing
 * offline, since the pages fetch the data themselves later.
 */
export async function prefetchUserData(): Promise<void> {
  if (!preferences().get('isLoggedIn') || !(await connectivityChecker().isConnected())) return;
  prefetch(getUserDetails, undefined);
  const { prefetchMainPage } = await import('../mainPages');
  // After the sign-in, the user isn't stored yet, and neither are the permissions that decide which posts the
  // page shows.
  if (preferences().get('user_id')) prefetchMainPage();
}
