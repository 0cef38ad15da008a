import { analyticsService } from '#/core/analytics/analyticsService';
import { crashReports } from '#/core/device';
import { fullName } from '#/core/format/fullName';
import { localObjectStore } from '#/core/store/localObjectStore';

/**
 * Reports to analytics that a signed-in user has reached the dashboard, and assigns crash reports to this
 * user.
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
