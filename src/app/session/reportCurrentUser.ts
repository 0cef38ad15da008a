import { appInfoService } from '#/core/config/appInfoService';
import { crashReports, usageAnalytics } from '#/core/device';
import { preferences } from '#/core/preferences/preferences';

/** Clears the user's details in crash reports after the sign-out. */
const noUserDetails = { username: '', userType: '', userEmail: '' };

/**
 * Sets the user for crash reports and usage statistics. Without a session, they contain only the device id.
 */
export function reportCurrentUser(): void {
  const storedPreferences = preferences();
  let reportedUserId: string | undefined;
  const report = () => {
    const email = storedPreferences.get('isLoggedIn') ? storedPreferences.get('userEmail') : '';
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
  report();
  storedPreferences.changeCount.subscribe(report);
}
