import { connectivityChecker } from '#/core/network/connectivityChecker';

/**
 * Reloads the app after one of its files couldn't be loaded. Browsers don't request such a file again, and after
 * a deployment its name may have changed. Offline, the app would be lost.
 * @param save runs before the reload, and can prevent it by returning `false`
 * @returns whether the device is online
 */
export async function reloadIfOnline(save = async () => true): Promise<boolean> {
  if (!(await connectivityChecker().isConnected())) return false;
  if (await save()) location.reload();
  return true;
}
