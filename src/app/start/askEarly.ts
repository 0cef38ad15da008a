import { connectivityChecker } from '#/core/network/connectivityChecker';
import { askAhead } from '#/core/operations/askAhead';
import { preferences } from '#/core/preferences/preferences';
import { getUserDetails } from '#/models/account/operations';

/**
 * What a signed-in user's first pages need to know, asked side by side while the first view is still
 * built. Should the device be offline now, each asks for itself when it is not.
 */
export async function askEarly(): Promise<void> {
  if (!preferences().get('isLoggedIn') || !(await connectivityChecker().isConnected())) return;
  askAhead(getUserDetails, undefined);
  const { askForMainPage } = await import('../mainPages');
  askForMainPage();
}
