import { analyticsService } from '#/core/analytics/analyticsService';
import { crashReports } from '#/core/device';
import { fullName } from '#/core/format/fullName';
import { localObjectStore } from '#/core/store/localObjectStore';

/**
 * Tells product analytics that a known user has reached the dashboard, and crash reports who the user is.
 */
export async function reportDashboardOpened(): Promise<void> {
  const [user] = await localObjectStore().listUserDetails();
  if (!user) return;
  await analyticsService().logEvent('dashboardLog', { dashboardLanded: true });
  await crashReports().identify(String(user.employeeUserId), {
    username: fullName(user),
    userType: user.tavrinRedemptionStatus ?? '',
    userEmail: user.employeeEmail ?? '',
  });
}
