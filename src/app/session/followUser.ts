import { appInfoService } from '#/core/config/appInfoService';
import { crashReports, usageAnalytics } from '#/core/device';
import { preferences } from '#/core/preferences/preferences';

/** What crash reports say about a user, from the main page on. */
const noDetails = { username: '', userType: '', userEmail: '' };

/**
 * Crash reports and usage figures name the signed-in user, before the sign-in and after the sign-out only
 * the device.
 */
export function followUser(): void {
  const stored = preferences();
  let known: string | undefined;
  const tell = () => {
    const email = stored.get('isLoggedIn') ? stored.get('userEmail') : '';
    const user = email || appInfoService().deviceId;
    if (user === known) return;
    known = user;
    usageAnalytics()
      .setUser(user)
      .catch(() => {});
    crashReports()
      .identify(user, email ? {} : noDetails)
      .catch(() => {});
  };
  tell();
  stored.changes.subscribe(tell);
}
