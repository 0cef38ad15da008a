import { appInfoService } from '#/core/config/appInfoService';
import { crashReports, usageAnalytics } from '#/core/device';
import { preferences } from '#/core/preferences/preferences';

/** What crash reports say about a user, from the main page on. */
const noUserDetails = { username: '', userType: '', userEmail: '' };

/**
 * Crash reports and usage figures name the signed-in user, before the sign-in and after the sign-out only
 * the device.
 */
export function reportCurrentUser(): void {
  const stored = preferences();
  let reportedUserId: string | undefined;
  const notify = () => {
    const email = stored.get('isLoggedIn') ? stored.get('userEmail') : '';
    const user = email || appInfoService().deviceId;
    if (user === reportedUserId) return;
    reportedUserId = user;
    usageAnalytics()
      .setUser(user)
      .catch(() => {});
    crashReports()
      .identify(user, email ? {} : noUserDetails)
      .catch(() => {});
  };
  notify();
  stored.changeCount.subscribe(notify);
}
