import { analyticsService } from '#/core/analytics/analyticsService';
import { crashReports } from '#/core/device';
import { fullNameOf } from '#/core/format/names';
import { localObjectStore } from '#/core/store/localObjectStore';

/** Tells the makers of the app that a known user has reached the dashboard, and who meets a crash. */
export async function reportLanding(): Promise<void> {
  const [user] = await localObjectStore().listUserDetails();
  if (!user) return;
  await analyticsService().logEvent('dashboardLog', { dashboardLanded: true });
  await crashReports().identify(String(user.employeeUserId), {
    username: fullNameOf(user),
    userType: user.tavrinRedemptionStatus ?? '',
    userEmail: user.employeeEmail ?? '',
  });
}
