import { analyticsService } from '#/core/analytics/analyticsService';
import { AppLogger } from '#/core/logging/appLogger';
import { run } from '#/core/operations/run';
import { getTrackingAttributes } from '#/models/account/operations';

/** Tells the makers' analytics who uses the app. Nothing waits for it or depends on it. */
export async function identifyUser(): Promise<void> {
  try {
    await analyticsService().identifyUser(await run(getTrackingAttributes));
  } catch (error) {
    AppLogger.error('The user was not identified', { name: 'identifyUser', error });
  }
}
